/*
 * Describes a poll as the backend sends it, with one family of records for loading it and another
 * for the response to a vote. Both are built from the shared objects `option`, `response` and
 * `poll`, so their fields stay the same. `toPollEntity` relies on this: it is declared for
 * `PollDetails`, but `answerPoll` also passes it a `PollDetailsAnswer`.
 */
import { reply } from '#/core/operations/reply';
import { integer, list, longText, nested, shortText, string } from '#/core/records/fields';
import { record } from '#/core/records/record';

const option = {
  option: shortText('option'),
  optionImage: string('option_image'),
  optionId: string('option_id'),
};

export class PollOption extends record('Option', option) {}

/**
 * Contains no option text. Find the matching option by `optionId`.
 */
const response = {
  totalResponsesPercentage: string('total_responses_percentage'),
  optionId: string('option_id'),
  totalResponses: integer('total_responses'),
};

export class OptionResponse extends record('OptionResponse', response) {}

export class Results extends record('Results', {
  totalResponses: integer('total_responses'),
  optionResponses: list(OptionResponse, 'option_responses'),
}) {}

/**
 * Leaves out `options` and `results`, because their record types differ between `PollDetails` and
 * `PollDetailsAnswer`. The yes-or-no fields are integers, not booleans.
 */
const poll = {
  status: integer('status'),
  question: longText('question'),
  isPollAdmin: integer('is_poll_admin'),
  isPollAnswered: integer('is_poll_answered'),
  isEnded: integer('is_ended'),
  timeLeft: integer('time_left'),
  answer: list(string(), 'answer'),
};

export class PollDetails extends record('PollDetails', {
  ...poll,
  options: list(PollOption, 'options'),
  results: nested(Results, 'results'),
}) {}

export class GetPoll extends record('GetPoll', {
  success: integer('success'),
  pollDetails: nested(PollDetails, 'poll_details'),
}) {}

export class PollResponseData extends reply('PollResponseData', 'DataPollResponse', {
  getPoll: nested(GetPoll, 'getPoll'),
}) {}

export class OptionAnswer extends record('OptionAnswer', option) {}

export class OptionResponseAnswer extends record('OptionResponseAnswer', response) {}

export class ResultsAnswer extends record('ResultsAnswer', {
  totalResponses: integer('total_responses'),
  optionResponses: list(OptionResponseAnswer, 'option_responses'),
}) {}

/**
 * Must have each field of `PollDetails`. One that is missing here would be lost from the poll
 * after a vote.
 */
export class PollDetailsAnswer extends record('PollDetailsAnswer', {
  ...poll,
  options: list(OptionAnswer, 'options'),
  results: nested(ResultsAnswer, 'results'),
}) {}

export class AnswerPoll extends record('AnswerPoll', {
  success: integer('success'),
  pollDetails: nested(PollDetailsAnswer, 'poll_details'),
}) {}

export class PollAnswerResponseData extends reply('PollAnswerResponseData', 'DataPollAnswer', {
  answerPoll: nested(AnswerPoll, 'answerPoll'),
}) {}
