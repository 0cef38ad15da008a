import { ExceptionMessageMapper } from '#/core/failures/exceptionMessageMapper';
import { text } from '#/messages/text';

/** What users read about a failure, in their language. */
export const exceptionMessages = new ExceptionMessageMapper(text);
