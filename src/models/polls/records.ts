import { fitting } from '#/core/format/readable';
import { complete } from '#/core/records/complete';
import { integer, list, nested, text } from '#/core/records/fields';
import { mapper } from '#/core/records/mapper';
import { record } from '#/core/records/record';
import { OptionResponse, PollDetails, PollOption, Results } from './replies';

export class OptionEntity extends record('OptionEntity', complete(PollOption)) {}

/** The share of one option, in percent as the service writes it. */
export class OptionResponseEntity extends record(
  'OptionResponseEntity',
  complete(OptionResponse),
) {}

export class ResultsPollEntity extends record('ResultsPollEntity', {
  totalResponses: integer(),
  optionResponses: list(OptionResponseEntity),
}) {}

/** A poll; its lists and results are absent until it has been loaded. */
export class PollEntity extends record('PollEntity', {
  ...complete(PollDetails),
  answer: list(text()).optional(),
  options: list(OptionEntity).optional(),
  results: nested(ResultsPollEntity).optional(),
}) {}

/** Serves polls read and polls answered: both replies have the same fields. */
export const toPollEntity = mapper(PollDetails, PollEntity, {
  answer: (reply) => reply.answer ?? [],
  options: (reply) => fitting(reply.options ?? [], ({ option = '' }) => option),
  results: (reply) => reply.results ?? new Results(),
});
