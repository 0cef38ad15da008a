/**
 * Holds the content of posts that carry more than text: polls, quizzes, links to web pages and
 * files. These are plain data, and the code that turns them into posts has to add authors and
 * addresses. Poll plans give their times relative to today and their votes as a mere number, so
 * the age and state of a poll stay the same whenever the samples are created. File posts name
 * their files only, and the extension decides how each is treated.
 */
interface PollPlan {
  readonly question: string;
  readonly options: readonly string[];
  /** Whether each option has an image. */
  readonly hasPictures?: boolean;
  /**
   * Counted back from the day on which the samples are created. Stay below 180 to keep within the
   * period that createSamplePosts promises.
   */
  readonly daysAgo: number;
  /**
   * Counted from the day of the post, so a poll still runs while this is greater than `daysAgo`:
   * 14 against 1 leaves 13 days, but 14 against 40 means that it ended 26 days ago.
   */
  readonly daysOpen: number;
  /** The number of people who vote. */
  readonly votes: number;
}

/**
 * The plans differ on purpose-relevant points: three polls are still open and two are over, and
 * the votes include 0, 1 and numbers above 200. Changing a number can remove the only example of a
 * case, such as the open poll without votes.
 */
export const polls: readonly PollPlan[] = [
  {
    question: 'Where shall the summer party be?',
    options: ['By the lake', 'On the roof terrace', 'In the botanical garden'],
    hasPictures: true,
    daysAgo: 1,
    daysOpen: 14,
    votes: 96,
  },
  {
    question: 'Tea or coffee in the new machine?',
    options: ['Tea', 'Coffee', 'Both, and please let nobody mix them up again'],
    daysAgo: 3,
    daysOpen: 5,
    votes: 3,
  },
  {
    question: 'What should the next lunch talk be about?',
    options: ['Sleep', 'Saving for later', 'How our warehouse works', 'Growing chillies indoors'],
    daysAgo: 6,
    daysOpen: 30,
    votes: 0,
  },
  {
    question: 'Which day do you most like to be in the office?',
    options: ['Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday'],
    daysAgo: 40,
    daysOpen: 14,
    votes: 211,
  },
  {
    question: 'Shall we keep the thirty-minute meetings that became twenty-five?',
    options: ['Yes', 'No'],
    daysAgo: 75,
    daysOpen: 7,
    votes: 1,
  },
];

/**
 * Title and description are all there is to a quiz here; the questions themselves are not part of
 * the data.
 */
export const quizzes: readonly { title: string; description: string }[] = [
  {
    title: 'How well do you know our history?',
    description: 'Ten questions from the first warehouse to the new canteen. Takes three minutes.',
  },
  {
    title: 'Spot the phishing mail',
    description:
      'Five messages, two of them real. Could you tell them apart before your first coffee?',
  },
  {
    title: 'Whose desk is this?',
    description: 'Twelve photos, twelve colleagues, one very large cactus.',
  },
];

interface Article {
  readonly text: string;
  readonly title: string;
  readonly description: string;
  /**
   * Left out for ordinary pages, where it reads as undefined and so counts as false in a
   * condition.
   */
  readonly isVideo?: boolean;
}

/** Posts with a link to a web page. */
export const articles: readonly Article[] = [
  {
    text: 'A good read on why the best teams disagree more, not less.',
    title: 'The quiet art of disagreeing well',
    description: 'What forty teams taught us about arguments that leave everybody better off.',
  },
  {
    text: 'Our interview in the regional paper is online.',
    title: 'From garage to market town: Fernhill at twenty',
    description: 'How a small delivery firm became one of the area’s largest employers.',
  },
  {
    text: 'For everybody who sits as much as I do.',
    title: 'Seven stretches for people with desks',
    description: 'No mat, no special clothes, and nobody in the next meeting will notice.',
  },
  {
    text: 'They filmed in our warehouse for two days and kept the forklift race in. Enjoy.',
    title: 'Overnight: how a parcel finds you by breakfast',
    description: 'Nine minutes behind the scenes.',
    isVideo: true,
  },
  {
    text: 'Somebody asked me where I learnt to write shorter mails. Here.',
    title: 'Say it in five sentences, and other advice that I should have taken at twenty-five',
    description: '',
  },
];

/** Posts with attachments. The file extension determines the type. */
export const filePosts: readonly { text: string; files: readonly string[] }[] = [
  { text: 'The canteen’s menu for next week. Thursday is curry.', files: ['Canteen menu.pdf'] },
  {
    text: 'Minutes and figures from the town hall, for those who were with customers.',
    files: ['Town hall minutes.pdf', 'Deliveries by region.csv', 'Open questions.txt'],
  },
  {
    text: 'Where the desks will stand after the move. The second picture shows who sits by the window, so please be adults about it.',
    files: ['Floor plan.png', 'Window seats.png', 'Moving day.pdf'],
  },
  {
    text: 'Five seconds of the new sorting line. I could watch this all day.',
    files: ['Sorting line.mp4'],
  },
  {
    text: 'Two photos and a film from the first night of the new line. The parcels were calmer than we were.',
    files: ['Before.jpg', 'After.jpg', 'The first hundred parcels.mp4'],
  },
  { text: 'It is Friday.', files: ['party.gif'] },
  { text: 'The build is green again.', files: ['dance.gif'] },
  {
    text: 'How to use the new expense form, in one page. One!',
    files: ['How to claim expenses, including the part about taxis that nobody remembers.pdf'],
  },
];
