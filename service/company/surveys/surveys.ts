/*
 * Keeps the surveys of a company and everybody's answers to them. The surveys are created from the
 * plans first, and the constructor then fills in sample answers. Progress is never stored but
 * worked out from the answers each time, so `answer` is all that is needed to move a survey from
 * new to begun or done.
 */
import { type Company, companyArea, daysBeforeStart } from '../company';
import { people } from '../people/people';
import type { Person } from '../people/person';
import type { Random } from '../random';
import { type Question, surveyPlans } from './survey-plans';

export interface Survey {
  readonly id: string;
  readonly name: string;
  readonly description: string;
  readonly isAnonymous: boolean;
  readonly sentAt: Date;
  readonly questions: readonly (Question & { readonly id: string })[];
}

/** The answers to a survey, by question id. The answer to a choice is the index of the option. */
type Answers = ReadonlyMap<string, readonly string[]>;
type Progress = 'new' | 'begun' | 'done';

class Surveys {
  private readonly answers = new Map<string, Answers>();

  constructor(
    company: Company,
    readonly all: readonly Survey[],
  ) {
    // Each person has completed one survey, started another, and not opened the third.
    for (const { id } of people(company).all) {
      all.forEach((survey, index) => {
        // For person 7, the remainders 1, 2 and 0 give one answer to the first survey, all answers
        // to the second and none to the third.
        const count = [0, 1, survey.questions.length][(id + index) % 3];
        const givenAnswers = survey.questions
          .slice(0, count)
          .map((question) => [question.id, ['1']] as const);
        // Nothing is stored for a count of 0, and `answersOf` then returns an empty map.
        if (count) this.answers.set(answersKey(survey, id), new Map(givenAnswers));
      });
    }
  }

  find(id: string): Survey | undefined {
    return this.all.find((survey) => survey.id === id);
  }

  /** Returns the surveys that the person was invited to and hasn't completed. */
  openTo(person: Person): readonly Survey[] {
    // Surveys sent before somebody joined, or at that very moment, are left out.
    return this.all.filter(
      (survey) => survey.sentAt > person.joined && this.progress(survey, person) !== 'done',
    );
  }

  answersOf(survey: Survey, { id }: Person): Answers {
    return this.answers.get(answersKey(survey, id)) ?? new Map();
  }

  progress(survey: Survey, person: Person): Progress {
    const answers = this.answersOf(survey, person);
    if (answers.size === 0) return 'new';
    // An optional question never holds up completion, but answering only that one is enough for
    // “begun”.
    return survey.questions.every(({ id, isOptional }) => isOptional || answers.has(id))
      ? 'done'
      : 'begun';
  }

  answer(survey: Survey, person: Person, answers: Answers): void {
    const previousAnswers = this.answersOf(survey, person);
    // New answers replace earlier ones to the same question, and the others stay, so a survey can
    // be answered in parts. The merged map is a new one, so maps handed out before don't change.
    this.answers.set(answersKey(survey, person.id), new Map([...previousAnswers, ...answers]));
  }
}

/**
 * Survey ids are hexadecimal, so the space clearly separates the two parts.
 */
const answersKey = (survey: Survey, personId: number) => `${survey.id} ${personId}`;

const sendSurveys = (company: Company, random: Random) =>
  surveyPlans.map(({ days, ...plan }): Survey => {
    // Question ids are drawn before the survey's own id. Another order would give different ids
    // for the same seed.
    const questions = plan.questions.map((question) => ({ ...question, id: random.hex(24) }));
    return { ...plan, questions, id: random.hex(24), sentAt: daysBeforeStart(company, days) };
  });

export const surveys = companyArea(
  'surveys',
  (company, random) => new Surveys(company, sendSurveys(company, random)),
);
