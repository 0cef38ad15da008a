import { itemsWithinPostLimit } from '#/core/format/truncate';
import { integer, list, nested, string } from '#/core/records/fields';
import { mapper } from '#/core/records/mapper';
import { record } from '#/core/records/record';
import { requiredFields } from '#/core/records/requiredFields';
import { OptionResponse, PollDetails, PollOption, Results } from './replies';

export class OptionEntity extends record('OptionEntity', requiredFields(PollOption)) {}

/** The share of one option, in percent as the service writes it. */
export class OptionResponseEntity extends record(
  'OptionResponseEntity',
  requiredFields(OptionResponse),
) {}

export class ResultsPollEntity extends record('ResultsPollEntity', {
  totalResponses: integer(),
  optionResponses: list(OptionResponseEntity),
}) {}

/** A poll; its lists and results are absent until it has been loaded. */
export class PollEntity extends record('PollEntity', {
  ...requiredFields(PollDetails),
  answer: list(string()).optional(),
  options: list(OptionEntity).optional(),
  results: nested(ResultsPollEntity).optional(),
}) {}

/** Serves polls read and polls answered: both replies have the same fields. */
export const toPollEntity = mapper(PollDetails, PollEntity, {
  answer: (reply) => reply.answer ?? [],
  options: (reply) => itemsWithinPostLimit(reply.options ?? [], ({ option = '' }) => option),
  results: (reply) => reply.results ?? new Results(),
});
