import { itemsWithinPostLimit } from '#/core/format/truncate';
import { integer, list, nested, string } from '#/core/records/fields';
import { mapper } from '#/core/records/mapper';
import { record } from '#/core/records/record';
import { requiredFields } from '#/core/records/requiredFields';
import { OptionResponse, PollDetails, PollOption, Results } from './replies';

export class OptionEntity extends record('OptionEntity', requiredFields(PollOption)) {}

/** The percentage of votes for an option, as a string. */
export class OptionResponseEntity extends record(
  'OptionResponseEntity',
  requiredFields(OptionResponse),
) {}

export class ResultsPollEntity extends record('ResultsPollEntity', {
  totalResponses: integer(),
  optionResponses: list(OptionResponseEntity),
}) {}

/** A poll. The optional fields are `undefined` until it is loaded. */
export class PollEntity extends record('PollEntity', {
  ...requiredFields(PollDetails),
  answer: list(string()).optional(),
  options: list(OptionEntity).optional(),
  results: nested(ResultsPollEntity).optional(),
}) {}

/** Converts a poll, or the response to a vote, which has the same fields. */
export const toPollEntity = mapper(PollDetails, PollEntity, {
  answer: (reply) => reply.answer ?? [],
  options: (reply) => itemsWithinPostLimit(reply.options ?? [], ({ option = '' }) => option),
  results: (reply) => reply.results ?? new Results(),
});
