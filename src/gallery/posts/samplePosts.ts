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

const stored = (path: string) => `${location.origin}/chef/media/download/${path}`;
const LONG_NAME =
  'Wolfeschlegelsteinhausenbergerdorff Maximiliana Konstantinopoulou-Featherstonehaugh';

const person = (id: number, name: string, designationName = 'Team lead') => ({
  avatar: id ? stored(`people/${id}`) : '',
  userId: toBase64(new TextEncoder().encode(String(id))),
  name,
  designationName,
  employeeFirstName: name.split(' ', 1)[0],
});

const maya = person(1, 'Maya Lindqvist');
const tomas = person(2, 'Tomas Ribeiro', 'Warehouse planner');
const names = ['Ada King', 'Bo Li', 'محمد علي', 'Émile Zola', 'Ingrid Sørensen', LONG_NAME];
const many = names.map((name, index) => person(index % 3 ? index + 3 : 0, name, LONG_NAME));

const says = (...texts: string[]) =>
  JSON.stringify({
    blocks: texts.map((text) => ({ text, type: 'unstyled' })),
    entityMap: {},
  });

const file = (name: string, type: string, src = stored('nowhere')) =>
  new Attachment({ name, type, src });
const photo = (name: string) => file(name, 'image/jpeg', stored(`landscapes/${name}.svg`));

type Draft = NonNullable<ConstructorParameters<typeof PostDetailsEntity>[0]>;

let written = 0;

function post(postType: string, draft: Draft): PostDetailsEntity {
  written += 1;
  return new PostDetailsEntity({
    postType,
    postId: `sample-${written}`,
    creator: new CreatorInfo(maya),
    sender: new SenderInfo(maya),
    groupDetails: new GroupDetailsDatum({ groupName: 'Fernhill' }),
    createdAt: String(Date.now() - written ** 3 * 3_600_000),
    clapCount: written,
    ...draft,
  });
}

const people = (...tags: ReturnType<typeof person>[]) => tags.map((tag) => new TagsInfo(tag));

const payload = (...data: object[]) => JSON.stringify({ data });
const day = '2025-03-05';
const celebrated = (tags: typeof many) => ({
  tags: people(...tags),
  htmlContent: payload(
    ...tags.map(({ userId }, index) => ({
      event_date: day,
      user_id: userId,
      completed_year: index + 1,
    })),
  ),
});

const winners = (...all: typeof many) =>
  new LeaderboardUsersDetailsEntity({
    data: all.map(
      ({ name, avatar, userId }) =>
        new LeaderboardUsersInfoDetailsEntity({
          employeeFirstName: name,
          profileImageDp: avatar,
          userId,
        }),
    ),
  });
const march = payload({ month_name: 'March', date: '2025-03-31' });

/** Posts of every kind, as they are meant to be and as they sometimes are. */
export const samplePosts: Readonly<Record<string, readonly PostDetailsEntity[]>> = {
  thanks: [
    post('appreciate', {
      tags: people(tomas),
      message: says('Tomas stayed until the last parcel was out. Thank you!'),
      feedRender: stored('recognitions/appreciate/value-2/3-8.svg'),
      isClapped: true,
      commentCount: 1,
      commentsCount: 1,
    }),
    post('appreciate', {
      tags: people(...many),
      sender: new SenderInfo(person(0, LONG_NAME)),
      groupDetails: new GroupDetailsDatum({ groupName: LONG_NAME }),
      message: says('No picture, but many people. '.repeat(4)),
      commentCount: 12,
      commentsCount: 12,
    }),
    post('awards', {
      tags: people(tomas, maya),
      additionalFeedData: new AdditionalFeedData({ hideNominator: true }),
      awardFeedVersion: 3,
      message: says('These words stand in the picture.'),
      feedRender: stored('recognitions/awards/value-3/12.svg'),
      isPinned: true,
    }),
  ],
  written: [
    post('post', {
      message: says(
        'The new sorting line runs! Here it is in its first week, seen from all sides.',
        'Ask Tomas if you want to see it: https://reading.fernhill.example/line',
      ),
      attachments: [photo('lake'), photo('hills'), photo('coast')],
    }),
    post('post', { message: says('One picture.'), attachments: [photo('shore')] }),
    post('post', {
      message: says('A picture, a film and three files.'),
      attachments: [
        photo('pier'),
        file('The sorting line in its very first week, from above.mp4', 'video/mp4'),
        file('Minutes.pdf', 'application/pdf'),
        file('Figures for the second quarter.xls', 'application/vnd.ms-excel'),
        file('list.csv', 'text/csv'),
      ],
    }),
    post('post', {
      message: says('Only a film.'),
      attachments: [file('Sorting line.mp4', 'video/mp4')],
    }),
    post('post', {
      creator: new CreatorInfo(person(0, LONG_NAME)),
      message: says('Worth reading.'),
      thumbnail: new ThumbnailInfo({
        title: 'Why we sleep less than we think, and what a company can do about it',
        description: 'A long read about short nights, with numbers from three continents.',
        images: stored('landscapes/night.svg'),
        url: 'https://reading.fernhill.example/articles/2025/why-we-sleep-less-than-we-think',
      }),
    }),
    post('post', {
      message: says('Worth seeing.'),
      thumbnail: new ThumbnailInfo({
        title: 'How our warehouse works',
        images: stored('landscapes/hall.svg'),
        type: 'video',
        url: 'https://films.fernhill.example/warehouse',
      }),
    }),
    post('quiz', {
      message: says('Ten questions, three minutes.'),
      thumbnail: new ThumbnailInfo({
        title: 'How well do you know our history?',
        description: 'From the first warehouse to the new canteen.',
        url: 'https://quiz.fernhill.example/history',
      }),
    }),
  ],
  polls: [
    post('poll', { pollId: 'open', message: says('The summer party is in your hands.') }),
    post('poll', { pollId: 'answered' }),
    post('poll', { pollId: 'ended' }),
  ],
  winners: [
    post('leaderboard', {
      message: says('They wrote, thanked and helped the most last month. Take a bow!'),
      htmlContent: march,
      leaderboardUsers: winners(maya, tomas, person(0, LONG_NAME)),
    }),
    post('leaderboard', { htmlContent: march, leaderboardUsers: winners(maya, tomas) }),
    post('leaderboard', { htmlContent: '{"data', leaderboardUsers: winners(maya) }),
  ],
  celebrations: [
    post('today_birthday', {
      ...celebrated([tomas]),
      cardBgImage: stored('celebrations/today_birthday.svg'),
    }),
    post('today_work_anniversary', {
      ...celebrated(many.slice(0, 3)),
      workAnnFeedVersion: 3,
      cardBgImage: stored('celebrations/today_work_anniversary.svg'),
    }),
    post('new_joinee_v2', {
      ...celebrated(many),
      cardBgImage: stored('celebrations/new_joinee_v2.svg'),
    }),
    post('today_birthday', celebrated([person(0, LONG_NAME, LONG_NAME)])),
    post('today_work_anniversary', celebrated(many.slice(0, 2))),
    post('new_joinee_v2', { htmlContent: 'nothing to read' }),
  ],
  broken: [
    post('post', {
      creator: new CreatorInfo(),
      createdAt: '',
      message: says('Nobody knows who wrote this, or when.'),
    }),
    post('post', {
      message: '{"blocks": [{"te',
      attachments: [file('Gone.jpg', 'image/jpeg')],
    }),
    post('appreciate', { sender: new SenderInfo(), feedRender: stored('nowhere.svg') }),
    post('today_joining', { message: says('A kind of post that came and went.') }),
  ],
};

const thanked = many.map(
  ({ name, avatar, userId }) =>
    new CreatedBy({ employeeFullName: name, profileImageDp: avatar, userId }),
);

export const sampleCoreValues: readonly CoreValueDomain[] = [1, 2, many.length].map(
  (count) =>
    new CoreValueDomain({
      feedId: String(count),
      tags: thanked.slice(0, count),
      attachments: [file('Ownership', 'image/png', stored('signs/ownership.svg'))],
      updatedAt: String(Date.now() - count ** 6 * 60_000),
      message: says('They saw that it had to be done, and did it. '.repeat(count)),
    }),
);
