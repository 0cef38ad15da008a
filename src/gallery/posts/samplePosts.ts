/*
 * Builds the records behind the gallery's post cards and core value cards when the module loads.
 * Small helpers make people, messages, attachments and JSON payloads, and `post` combines them
 * with defaults into a `PostDetailsEntity`. All posts draw on one running counter, so their ids,
 * ages and clap counts follow from their order in `samplePosts`. Long names, missing pictures and
 * unreadable JSON are there on purpose, to show how cards cope with them.
 */
import { CoreValueDomain, CreatedBy } from '#/models/awards/records';
import {
  AdditionalFeedData,
  Attachment,
  CreatorInfo,
  GroupDetailsDatum,
  LeaderboardUsersDetailsEntity,
  LeaderboardUsersInfoDetailsEntity,
  PostDetailsEntity,
  SenderInfo,
  TagsInfo,
  ThumbnailInfo,
} from '#/models/feed/records';
import { toBase64 } from '#/platform/base64';

/**
 * The origin is read while the module loads, so this code needs a browser-like `location`.
 */
const mediaUrl = (path: string) => `${location.origin}/chef/media/download/${path}`;
const LONG_NAME =
  'Wolfeschlegelsteinhausenbergerdorff Maximiliana Konstantinopoulou-Featherstonehaugh';

/**
 * An id of 0 stands for a person without a picture. The user id is the Base64 form of the decimal
 * digits, so everyone made with 0 has the same user id. The first name is what precedes the first
 * space: `Maya Lindqvist` gives `Maya`.
 */
const person = (id: number, name: string, designationName = 'Team lead') => ({
  avatar: id ? mediaUrl(`people/${id}`) : '',
  userId: toBase64(new TextEncoder().encode(String(id))),
  name,
  designationName,
  employeeFirstName: name.split(' ', 1)[0],
});

const maya = person(1, 'Maya Lindqvist');
const tomas = person(2, 'Tomas Ribeiro', 'Warehouse planner');
const names = ['Ada King', 'Bo Li', 'محمد علي', 'Émile Zola', 'Ingrid Sørensen', LONG_NAME];
/**
 * Every third person, starting with the first, gets id 0 and thus no picture. The six ids are 0,
 * 4, 5, 0, 7 and 8, which avoids 1 and 2, the ids of `maya` and `tomas`. The long name doubles as
 * everybody's job title, to strain the layout.
 */
const manyPeople = names.map((name, index) => person(index % 3 ? index + 3 : 0, name, LONG_NAME));

/**
 * Makes one unstyled block per text. There are no entities, so links and names in these messages
 * are plain characters.
 */
const toMessage = (...texts: string[]) =>
  JSON.stringify({
    blocks: texts.map((text) => ({ text, type: 'unstyled' })),
    entityMap: {},
  });

/**
 * Without an explicit `src`, the attachment points to the path `nowhere`, which is enough where
 * just the name and type matter.
 */
const createAttachment = (name: string, type: string, src = mediaUrl('nowhere')) =>
  new Attachment({ name, type, src });
const photo = (name: string) =>
  createAttachment(name, 'image/jpeg', mediaUrl(`landscapes/${name}.svg`));

/**
 * Taken from the constructor, so that a draft accepts exactly the fields that the record accepts,
 * without `undefined` as a whole.
 */
type Draft = NonNullable<ConstructorParameters<typeof PostDetailsEntity>[0]>;

/**
 * Shared by all calls of `post`. Inserting or moving a sample renumbers those after it.
 */
let postCount = 0;

/**
 * The age grows with the cube of the counter, in hours, so that a few posts cover many ways to
 * write a time: the first is 1 hour old, the second 8, the third 27, and the 26th 17,576, about
 * two years. The draft is spread last and therefore replaces defaults, which is how the broken
 * samples get an empty `createdAt` or a creator without data.
 */
function post(postType: string, draft: Draft): PostDetailsEntity {
  postCount += 1;
  return new PostDetailsEntity({
    postType,
    postId: `sample-${postCount}`,
    creator: new CreatorInfo(maya),
    sender: new SenderInfo(maya),
    groupDetails: new GroupDetailsDatum({ groupName: 'Fernhill' }),
    createdAt: String(Date.now() - postCount ** 3 * 3_600_000),
    clapCount: postCount,
    ...draft,
  });
}

const people = (...tags: ReturnType<typeof person>[]) => tags.map((tag) => new TagsInfo(tag));

/**
 * The rest parameter makes `data` an array even for a single object, as in `march`.
 */
const payload = (...data: object[]) => JSON.stringify({ data });
const day = '2025-03-05';
/**
 * Describes the same people twice: as tags, and as JSON entries that carry the matching `user_id`.
 * Years count up from 1 in the order of the tags, so three people get 1, 2 and 3. In the full
 * `manyPeople` list the first and fourth person share a user id, so there the id alone doesn't
 * tell entries apart.
 */
const celebrationFields = (tags: typeof manyPeople) => ({
  tags: people(...tags),
  htmlContent: payload(
    ...tags.map(({ userId }, index) => ({
      event_date: day,
      user_id: userId,
      completed_year: index + 1,
    })),
  ),
});

/**
 * Puts the full name into `employeeFirstName`, unlike `person`, which cuts it at the space. The
 * order of the arguments is kept in `data`.
 */
const winners = (...people: typeof manyPeople) =>
  new LeaderboardUsersDetailsEntity({
    data: people.map(
      ({ name, avatar, userId }) =>
        new LeaderboardUsersInfoDetailsEntity({
          employeeFirstName: name,
          profileImageDp: avatar,
          userId,
        }),
    ),
  });
/**
 * Shared by the two intact leaderboard posts. The third one has a cut-off JSON string in its
 * place.
 */
const march = payload({ month_name: 'March', date: '2025-03-31' });

/** Sample posts of every kind, including incomplete and damaged ones. */
export const samplePosts: Readonly<Record<string, readonly PostDetailsEntity[]>> = {
  thanks: [
    post('appreciate', {
      tags: people(tomas),
      message: toMessage('Tomas stayed until the last parcel was out. Thank you!'),
      feedRender: mediaUrl('recognitions/appreciate/value-2/3-8.svg'),
      isClapped: true,
      commentCount: 1,
      commentsCount: 1,
    }),
    post('appreciate', {
      tags: people(...manyPeople),
      sender: new SenderInfo(person(0, LONG_NAME)),
      groupDetails: new GroupDetailsDatum({ groupName: LONG_NAME }),
      message: toMessage('No picture, but many people. '.repeat(4)),
      commentCount: 12,
      commentsCount: 12,
    }),
    post('awards', {
      tags: people(tomas, maya),
      additionalFeedData: new AdditionalFeedData({ hideNominator: true }),
      awardFeedVersion: 3,
      message: toMessage('These words stand in the picture.'),
      feedRender: mediaUrl('recognitions/awards/value-3/12.svg'),
      isPinned: true,
    }),
  ],
  written: [
    post('post', {
      message: toMessage(
        'The new sorting line runs! Here it is in its first week, seen from all sides.',
        'Ask Tomas if you want to see it: https://reading.fernhill.example/line',
      ),
      attachments: [photo('lake'), photo('hills'), photo('coast')],
    }),
    post('post', { message: toMessage('One picture.'), attachments: [photo('shore')] }),
    post('post', {
      message: toMessage('A picture, a film and three files.'),
      attachments: [
        photo('pier'),
        createAttachment('The sorting line in its very first week, from above.mp4', 'video/mp4'),
        createAttachment('Minutes.pdf', 'application/pdf'),
        createAttachment('Figures for the second quarter.xls', 'application/vnd.ms-excel'),
        createAttachment('list.csv', 'text/csv'),
      ],
    }),
    post('post', {
      message: toMessage('Only a film.'),
      attachments: [createAttachment('Sorting line.mp4', 'video/mp4')],
    }),
    post('post', {
      creator: new CreatorInfo(person(0, LONG_NAME)),
      message: toMessage('Worth reading.'),
      thumbnail: new ThumbnailInfo({
        title: 'Why we sleep less than we think, and what a company can do about it',
        description: 'A long read about short nights, with numbers from three continents.',
        images: mediaUrl('landscapes/night.svg'),
        url: 'https://reading.fernhill.example/articles/2025/why-we-sleep-less-than-we-think',
      }),
    }),
    post('post', {
      message: toMessage('Worth seeing.'),
      thumbnail: new ThumbnailInfo({
        title: 'How our warehouse works',
        images: mediaUrl('landscapes/hall.svg'),
        type: 'video',
        url: 'https://films.fernhill.example/warehouse',
      }),
    }),
    post('quiz', {
      message: toMessage('Ten questions, three minutes.'),
      thumbnail: new ThumbnailInfo({
        title: 'How well do you know our history?',
        description: 'From the first warehouse to the new canteen.',
        url: 'https://quiz.fernhill.example/history',
      }),
    }),
  ],
  polls: [
    post('poll', { pollId: 'open', message: toMessage('The summer party is in your hands.') }),
    post('poll', { pollId: 'answered' }),
    post('poll', { pollId: 'ended' }),
  ],
  winners: [
    post('leaderboard', {
      message: toMessage('They wrote, thanked and helped the most last month. Take a bow!'),
      htmlContent: march,
      leaderboardUsers: winners(maya, tomas, person(0, LONG_NAME)),
    }),
    post('leaderboard', { htmlContent: march, leaderboardUsers: winners(maya, tomas) }),
    post('leaderboard', { htmlContent: '{"data', leaderboardUsers: winners(maya) }),
  ],
  celebrations: [
    post('today_birthday', {
      ...celebrationFields([tomas]),
      cardBgImage: mediaUrl('celebrations/today_birthday.svg'),
    }),
    post('today_work_anniversary', {
      ...celebrationFields(manyPeople.slice(0, 3)),
      workAnnFeedVersion: 3,
      cardBgImage: mediaUrl('celebrations/today_work_anniversary.svg'),
    }),
    post('new_joinee_v2', {
      ...celebrationFields(manyPeople),
      cardBgImage: mediaUrl('celebrations/new_joinee_v2.svg'),
    }),
    post('today_birthday', celebrationFields([person(0, LONG_NAME, LONG_NAME)])),
    post('today_work_anniversary', celebrationFields(manyPeople.slice(0, 2))),
    post('new_joinee_v2', { htmlContent: 'nothing to read' }),
  ],
  broken: [
    post('post', {
      creator: new CreatorInfo(),
      createdAt: '',
      message: toMessage('Nobody knows who wrote this, or when.'),
    }),
    post('post', {
      message: '{"blocks": [{"te',
      attachments: [createAttachment('Gone.jpg', 'image/jpeg')],
    }),
    post('appreciate', { sender: new SenderInfo(), feedRender: mediaUrl('nowhere.svg') }),
    post('today_joining', { message: toMessage('A kind of post that came and went.') }),
  ],
};

/**
 * Core value cards take a different record for people, so the fields are renamed here. The order
 * stays that of `manyPeople`.
 */
const recognizedPeople = manyPeople.map(
  ({ name, avatar, userId }) =>
    new CreatedBy({ employeeFullName: name, profileImageDp: avatar, userId }),
);

/**
 * One number drives the whole sample: 1, 2 or 6 people, as many repetitions of the sentence, and
 * an age of that number to the sixth power in minutes, which is 1 minute, 64 minutes and about 32
 * days. It is also the `feedId`, which the gallery uses as React key, so the three counts must
 * differ.
 */
export const sampleCoreValues: readonly CoreValueDomain[] = [1, 2, manyPeople.length].map(
  (count) =>
    new CoreValueDomain({
      feedId: String(count),
      tags: recognizedPeople.slice(0, count),
      attachments: [createAttachment('Ownership', 'image/png', mediaUrl('signs/ownership.svg'))],
      updatedAt: String(Date.now() - count ** 6 * 60_000),
      message: toMessage('They saw that it had to be done, and did it. '.repeat(count)),
    }),
);
