export interface Notice {
  readonly id: string;
  readonly at: Date;
  readonly category: Category;
  readonly title: string;
  readonly body: string;
  /** The path of a page in the app, below the backend's base URL. */
  readonly link: string;
  /** The person whose picture is shown. */
  readonly senderId: number;
  /** Whether the user has to do something. */
  readonly isTask?: boolean;
}

export interface Recommendation extends Notice {
  /** The text of the button. */
  readonly action: string;
}

export const categories = {
  recognition: { name: 'Recognition', sign: 'star', colour: '#e08a1e' },
  comments: { name: 'Comments', sign: 'chatbubble', colour: '#5b6ee1' },
  awards: { name: 'Awards', sign: 'trophy', colour: '#7a52c7' },
  budgets: { name: 'Budgets', sign: 'wallet', colour: '#2d8a5f' },
  surveys: { name: 'Surveys', sign: 'checkmarkCircle', colour: '#2b8fb4' },
  company: { name: 'Company', sign: 'business', colour: '#2d8a5f' },
} as const;
type Category = keyof typeof categories;
