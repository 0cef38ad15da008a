/*
 * Builds one poll about a summer party and derives three states of it, which the gallery puts into
 * the poll cache under the keys of `samplePolls`.
 */
import {
  OptionEntity,
  OptionResponseEntity,
  PollEntity,
  ResultsPollEntity,
} from '#/models/polls/records';

const mediaUrl = (path: string) => `${location.origin}/chef/media/download/${path}`;

/**
 * The numbers agree with each other: 32 + 61 + 3 = 96 responses, and 61 / 96 gives 63.54 percent.
 * Change them together. The option ids link options to results and also name the image files.
 */
const partyPoll = new PollEntity({
  question: 'Where shall the summer party be?',
  timeLeft: 47,
  options: [
    ['lake', 'By the lake'],
    ['roof', 'On the roof terrace, and in the canteen should it rain as it did last year'],
    ['garden', 'In the botanical garden'],
  ].map(
    ([optionId, option]) =>
      new OptionEntity({ optionId, option, optionImage: mediaUrl(`landscapes/${optionId}.svg`) }),
  ),
  results: new ResultsPollEntity({
    totalResponses: 96,
    optionResponses: [
      { optionId: 'lake', totalResponses: 32, totalResponsesPercentage: '33.33' },
      { optionId: 'roof', totalResponses: 61, totalResponsesPercentage: '63.54' },
      { optionId: 'garden', totalResponses: 3, totalResponsesPercentage: '3.13' },
    ].map((response) => new OptionResponseEntity(response)),
  }),
});

/**
 * The keys are the poll ids that the sample posts refer to. All three share the question and the
 * results; `answer` has to hold an id from the options.
 */
export const samplePolls: Readonly<Record<string, PollEntity>> = {
  open: partyPoll,
  answered: partyPoll.copyWith({ isPollAnswered: 1, answer: ['roof'] }),
  ended: partyPoll.copyWith({
    isEnded: 1,
    options: partyPoll.options?.map((option) => option.copyWith({ optionImage: '' })),
  }),
};
