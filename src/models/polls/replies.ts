import { reply } from '#/core/operations/reply';
import { integer, list, nested, prose, text, words } from '#/core/records/fields';
import { record } from '#/core/records/record';

const option = {
  option: words('option'),
  optionImage: text('option_image'),
  optionId: text('option_id'),
};

export class PollOption extends record('Option', option) {}

const response = {
  totalResponsesPercentage: text('total_responses_percentage'),
  optionId: text('option_id'),
  totalResponses: integer('total_responses'),
};

export class OptionResponse extends record('OptionResponse', response) {}

export class Results extends record('Results', {
  totalResponses: integer('total_responses'),
  optionResponses: list(OptionResponse, 'option_responses'),
}) {}

const poll = {
  status: integer('status'),
  question: prose('question'),
  isPollAdmin: integer('is_poll_admin'),
  isPollAnswered: integer('is_poll_answered'),
  isEnded: integer('is_ended'),
  timeLeft: integer('time_left'),
  answer: list(text(), 'answer'),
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
