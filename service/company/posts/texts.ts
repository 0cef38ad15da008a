/** What colleagues write. `{1}`, `{2}` are people. */

/** By the name of the group. */
export const groupTexts: Readonly<Record<string, readonly string[]>> = {
  'Everyone at Fernhill': [
    'The new canteen opens on Monday! There will be soup, there will be queues, and there will be a proper espresso machine. Thank you for your patience with the sandwiches.',
    'Our first carbon report is out. We cut emissions from deliveries by 18 % in a year, mostly by sending fewer half-empty vans. The full numbers are on the noticeboard by reception.',
    'A customer wrote in today to say our team “made a terrible week bearable”. I printed it out and put it above my desk.',
    'Lost: one grey scarf, hand-knitted, sentimental value far above market value. Last seen in meeting room Juniper.',
    'The town hall recording is up. If you only have five minutes, jump to the questions at the end. They were excellent.',
    'Reminder: the building closes at 18:00 on Friday so that the lifts can be serviced. Please take your plants home if they need company.',
    'We have been named one of the region’s best places to work, for the third year running. That is you, not the beanbags.',
    'The results of the engagement survey are in. You told us meetings are too long. From next month, thirty minutes becomes twenty-five.',
    'Bike week! Free check-ups in the yard from 8 to 11, and breakfast for everybody who arrives on two wheels.',
    'Big welcome to the team from the Lisbon office, who are with us until Thursday. They brought custard tarts. I repeat: custard tarts.',
    'Snow is forecast for tomorrow. Please work from home if the roads look bad. Nobody needs to be brave for a status meeting.',
    'It has been one year since we moved in here. I went through my photos and found this one from the first morning.',
  ],
  'Product and Design': [
    'Twelve interviews this week, and eleven people looked for the search field in the same wrong place. Then it isn’t the wrong place. Moving it.',
    'The prototype is ready for the bravest of you. It is held together with tape, so be gentle and tell me everything.',
    'Small change, big difference: we removed two fields from the order form and 9 % more people finish it.',
    '{1} ran the best critique session I have been to. Honest, kind, and over in forty minutes.',
  ],
  Engineering: [
    'Release 42 is out. No incidents, no rollbacks, no drama. I had prepared snacks for a long night and ate them anyway.',
    'The nightly build went from 41 minutes to 9. Most of that was one sleep(30) from 2019. We have all forgiven whoever wrote it.',
    'Write-up of Tuesday’s outage is in the wiki. Short version: certificates expire, calendars help.',
    'We deleted 14,000 lines this sprint. If you miss any of them, {1} has offered to read them aloud to you.',
    'Reading group on Thursday: how queues fail. Bring your own queue.',
  ],
  'Customer Care Heroes': [
    'Average waiting time yesterday: 48 seconds. On a Monday. After a bank holiday. Take a bow, everybody.',
    'New help articles on returns are live. If a customer still has to call about it, send me their words and I will rewrite mine.',
    'A customer asked {1} to be “promoted to president”. I have forwarded the request.',
  ],
  'Lunchtime Runners': [
    'Eleven of us today, and only one wrong turning. Same time on Thursday?',
    'The charity run is four weeks away. There is a place for every pace, and a bench for those who would rather cheer.',
    'Personal best for {1} this morning! The rest of us were close behind, for the first hundred metres.',
  ],
  'Books over Coffee': [
    'The vote is in: next month we read something short. The last one was 900 pages and we all pretended.',
    'I left three novels on the shelf by the kitchen. Take one, leave one, no questions.',
  ],
  'Green Office': [
    'The tomatoes on the roof terrace are ready. Take two each and tell nobody in Finance.',
    'We went a whole month without paper cups. The cupboard is full of mugs from companies that no longer exist.',
  ],
  'Parents and Carers': [
    'School holidays start in two weeks. I have collected the day camps that still have places in one list.',
    'Does anybody need a cot? Ours is in good shape, apart from some tooth marks.',
  ],
  'Photo Walks': [
    'Fog until ten, then this. Worth the early alarm.',
    'Next walk: the old harbour. Bring any camera, phones very much included.',
    'Golden hour from the car park roof, of all places.',
  ],
  'Volunteering Days': [
    'Nineteen of us sorted two tonnes of food on Saturday. My arms hurt and I would do it again tomorrow.',
    'The reading programme is looking for ten more people. One hour a week, in the school across the road.',
  ],
  'International Colleagues and Everyone Who Has Ever Moved Countries for a New Job': [
    'I passed the driving test here on the third attempt. Ask me anything about roundabouts.',
    'Found: a bakery that sells proper rye bread. I will share the address in exchange for a good dentist.',
  ],
  'Leadership Circle': [
    'Notes from today’s round: say the hard thing early, say it kindly, write it down.',
    'Budget talks start next week. Please look through your team’s figures before, not during.',
  ],
};

/** Thanks are put together from a beginning, a deed and what came of it. */
export const thanks = {
  beginnings: [
    'Thank you, {1},',
    'A big hand for {1}',
    'I want everybody to know about {1},',
    'Hats off to {1}',
    'This week would have looked very different without {1}. Thank you',
  ],
  deeds: [
    'for staying on the line until the customer’s problem was really solved',
    'for turning a messy spreadsheet into a plan we could all follow',
    'for taking the early shift so that a colleague could be at a school play',
    'for finding the mistake that the rest of us had looked at for two days',
    'for welcoming our three new joiners as if they had always been here',
    'for saying “I don’t understand” in a room full of people who didn’t either',
    'for rewriting the guide, so that it now fits on one page',
    'for keeping calm when the demo did not',
    'for showing me how to do it instead of doing it for me',
    'for the thoughtful review of my first proposal',
    'for carrying the launch over the line, on time and in good spirits',
    'for driving two hours to hand over a parcel in person',
    'for cleaning up after the party, twice',
  ],
  effects: [
    'It made all the difference.',
    'The whole team noticed.',
    'The customer wrote to say thank you, too.',
    'I learned a lot from it.',
    'We owe you a coffee. Possibly a cake.',
    'That is exactly who we want to be.',
    '',
  ],
} as const;

/**
 * Each citation is a single sentence fragment that begins with “For” and gives a reason without
 * naming anybody, so the name has to come from elsewhere. There is no `{1}` in these texts. If one
 * is added, the caller must also supply a person, because parseMarkup writes “somebody” for a
 * placeholder without one. Keep a citation free of line breaks as well: parseMarkup would make a
 * separate block of each line. The readonly type makes the compiler reject a push or an
 * assignment, but it does not freeze the array at runtime.
 */
export const citations: readonly string[] = [
  'For a year of quiet, steady work that everybody else builds on.',
  'For leading the move to the new warehouse without a single late delivery.',
  'For being the first person people ask, and the last to complain about it.',
  'For the courage to stop a project that was not working, and the care with which it was done.',
  'For mentoring four colleagues, all of whom now mentor others.',
];

/**
 * These replies name no person and no particular event, so the same one can stand below very
 * different posts. They range from three emoji to three full sentences, so code that shows them
 * cannot count on one short line. Length is not the number of visible characters either: the three
 * clapping hands have length 6, as each takes two UTF-16 units. parseMarkup counts its offsets in
 * the same units, so the two agree. Apostrophes are typographic, which lets them stand in
 * single-quoted strings without a backslash.
 */
export const comments: readonly string[] = [
  'So well deserved!',
  'Congratulations! 🎉',
  'Couldn’t agree more.',
  'This made my day.',
  '👏👏👏',
  'Thank you for writing this down.',
  'Count me in.',
  'Is there any cake left?',
  'I was there, and it was even better than it sounds.',
  'Can we do this every month?',
  'Proud to work with you.',
  'Wonderful news, and about time too.',
  'Ha! Same here.',
  'I have a question about the second part. Could you send me the details when you have a moment? There is a similar case in our team, and I would rather learn from yours than repeat it.',
];

/**
 * An option is a bare string without an id, so its position is all that tells it from the others
 * besides its wording. Whoever refers to options by index gets a different answer after a reorder:
 * in the first poll, index 1 is the roof terrace. The number of options varies from three to five,
 * so read it from the array. Options may contain commas, as the last one does, and cannot be
 * joined and split at commas. The list of the same name in texts/features.ts is a separate
 * constant that also plans times and votes; a change here does not reach it.
 */
export const polls: readonly { question: string; options: readonly string[] }[] = [
  {
    question: 'Where shall the summer party be?',
    options: ['By the lake', 'On the roof terrace', 'In the botanical garden'],
  },
  {
    question: 'Which day do you most like to be in the office?',
    options: ['Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday'],
  },
  {
    question: 'What should the next lunch talk be about?',
    options: ['Sleep', 'Saving for later', 'How our warehouse works', 'Growing chillies indoors'],
  },
  {
    question: 'Tea or coffee in the new machine?',
    options: ['Tea', 'Coffee', 'Both, and please let nobody mix them up again'],
  },
];

/**
 * Both fields are required, so the compiler rejects a quiz that lacks one. What a description
 * promises is only prose: “Ten questions” and “three minutes” have no field behind them, and
 * nothing here would notice if they stopped being true. Change the wording by hand when the facts
 * behind it change. The list in texts/features.ts begins with the same two quizzes but is a
 * constant of its own, so a correction to a shared text has to be made in both places to keep them
 * alike.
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
];

export const articles: readonly { text: string; title: string; description: string }[] = [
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
];
