/**
 * Defines the wording and timing of the sample surveys as plain data, without ids or dates.
 * `surveys.ts` adds an id to each survey and question and turns the number of days into a date. It
 * also makes up answers, and these rely on the shape of the plans: how many there are, how many
 * questions are required and how many options a choice has.
 */
type QuestionType = 'single_choice' | 'multiple_choice' | 'rating' | 'text';

/**
 * The type doesn't tie the fields together: by convention, choices have `options`, ratings have
 * `range` and texts have neither.
 */
export interface Question {
  readonly type: QuestionType;
  readonly question: string;
  /**
   * Answers store the index of an option, so a new order changes what given answers mean. Sample
   * answers are always '1', the second option, so a choice needs at least two.
   */
  readonly options?: readonly string[];
  /** The highest value of a rating. */
  readonly range?: number;
  /**
   * Optional questions don't count towards completion: the canteen survey is done after two of its
   * three answers.
   */
  readonly isOptional?: boolean;
}

interface SurveyPlan {
  readonly name: string;
  readonly description: string;
  readonly isAnonymous: boolean;
  /** The number of days since the survey was sent. */
  readonly days: number;
  /**
   * At least two have to be required. Otherwise a sample person who has answered only the first
   * question would already count as done.
   */
  readonly questions: readonly Question[];
}

const moodOptions = ['Very much', 'Mostly', 'Not really', 'I would rather not say'];

/**
 * Three plans match the three sample states, so everybody has one survey in each. A fourth would
 * repeat the state of the first.
 */
export const surveyPlans: readonly SurveyPlan[] = [
  {
    name: 'How are you doing?',
    description: 'Five questions, two minutes. We read every answer and tell you what we change.',
    isAnonymous: true,
    days: 2,
    questions: [
      { type: 'single_choice', question: 'Did you enjoy your last week?', options: moodOptions },
      { type: 'rating', question: 'Would you recommend working here to a friend?', range: 10 },
      {
        type: 'multiple_choice',
        question: 'What gave you energy?',
        options: ['My team', 'Our customers', 'Something I learned', 'The canteen'],
      },
      {
        type: 'single_choice',
        question: 'Do you know what matters most now?',
        options: moodOptions,
      },
      { type: 'text', question: 'What should we change first?', isOptional: true },
    ],
  },
  {
    name: 'The new canteen',
    description: 'Three months of soup, queues and espresso. What do you think?',
    isAnonymous: false,
    days: 6,
    questions: [
      {
        type: 'single_choice',
        question: 'How often do you eat there?',
        options: ['Every day', 'Now and then', 'Never'],
      },
      { type: 'rating', question: 'How good is it?', range: 5 },
      { type: 'text', question: 'Which dish do you miss?', isOptional: true },
    ],
  },
  {
    name: 'Working from home',
    description: 'Help us to write down what has long worked well.',
    isAnonymous: true,
    days: 15,
    questions: [
      {
        type: 'single_choice',
        question: 'Where do you get the most done?',
        options: ['At home', 'In the office', 'On the train'],
      },
      {
        type: 'multiple_choice',
        question: 'What is missing at home?',
        options: ['A better chair', 'A second screen', 'Quiet', 'Colleagues', 'Nothing'],
      },
    ],
  },
];
