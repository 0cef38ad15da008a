import { beforeEach, expect, it } from 'vitest';
import { run } from '#/core/operations/run';
import { person, sampleMessage } from '#/core/rich-text/sampleMessage';
import * as comments from '#/models/comments/operations';
import * as feed from '#/models/feed/operations';
import * as groups from '#/models/groups/operations';
import * as media from '#/models/media/operations';
import * as notifications from '#/models/notifications/operations';
import * as people from '#/models/people/operations';
import * as polls from '#/models/polls/operations';
import * as profile from '#/models/profile/operations';
import * as search from '#/models/search/operations';
import { people as staff } from './company/people/people';
import type { Person } from './company/people/person';
import { administeredGroup, body, openPoll } from './examples/feed';
import { LocalBackend } from './local-backend';
import { signIn } from './testing/send-app-request';

let local: LocalBackend;
/** An admin of the closed group "Product and Design". */
let maya: Person;
/** A member of that group. */
let tomas: Person;
/** Not a member of that group. */
let amara: Person;

const signInAs = (person: Person) => signIn(local, person);
const firstPage = <I>(input: I) => ({ input, offset: 0, page: 0 });
const emptyFields = {
  tags: [],
  groupTag: false,
  authUploads: [],
  thumbnail: {},
  attachments: [],
};
const group = () => administeredGroup({ company: local.company, user: maya }).id;
const fetchNewestPost = async () =>
  (await run(feed.getFeeds, firstPage(group()))).find((post) => !post.isPinned);

beforeEach(async () => {
  local = new LocalBackend();
  const findPerson = (name: string) => staff(local.company).withEmail(`${name}@fernhill.example`);
  [maya, tomas, amara] = ['maya.lindqvist', 'tomas.ribeiro', 'amara.okafor'].map(findPerson) as [
    Person,
    Person,
    Person,
  ];
  await signInAs(maya);
});

it('shows a post with its claps and comments to other members of the group', async () => {
  await run(feed.createPost, {
    ...emptyFields,
    groupId: group(),
    body: body('Good morning!'),
  });
  await signInAs(tomas);
  const post = await fetchNewestPost();
  expect(post).toMatchObject({ isCreator: false, clapCount: 0, commentCount: 0 });
  const { postId = '' } = post ?? {};
  expect(post?.message).toContain('Good morning!');
  await run(comments.clapOnPost, { postId, clap: true });
  await run(comments.clapOnPost, { postId, clap: true });
  const commentInput = { ...emptyFields, postId };
  await run(comments.createComment, { ...commentInput, body: body('And to you!') });

  await signInAs(maya);
  expect(await fetchNewestPost()).toMatchObject({
    clapCount: 1,
    isClapped: false,
    commentCount: 1,
  });
  const [comment] = await run(comments.fetchComments, firstPage(postId));
  expect(comment).toMatchObject({ isCreator: false, commentsBy: { name: 'Tomás Ribeiro' } });

  await signInAs(amara);
  expect(await run(feed.getFeeds, firstPage(group()))).not.toEqual([]);
  await expect(run(comments.clapOnPost, { postId, clap: true })).rejects.toMatchObject({
    result: { success: 0 },
  });
  const rejectedComment = run(comments.createComment, { ...commentInput, body: body('Me too!') });
  await expect(rejectedComment).rejects.toMatchObject({ result: { success: 0 } });
});

it('lets only authors edit a post, and only authors and admins delete it', async () => {
  await signInAs(tomas);
  const authUploads = [await run(media.uploadAttachment, undefined, { file: picture })];
  const post = { ...emptyFields, groupId: group(), authUploads };
  await run(feed.createPost, { ...post, body: body('Look!') });
  const { postId = '', attachments = [] } = (await fetchNewestPost()) ?? {};
  expect(attachments).toMatchObject([{ name: 'lake.png', type: 'image/png' }]);

  const postChange = {
    ...emptyFields,
    postId,
    groupId: group(),
    keptAttachments: attachments,
  };
  expect(await run(feed.editPost, { ...postChange, body: body('Look here!') })).toMatchObject({
    success: 1,
  });
  expect((await fetchNewestPost())?.attachments).toEqual(attachments);

  await signInAs(amara);
  await expect(run(feed.editPost, { ...postChange, body: body('Ha!') })).rejects.toMatchObject({
    result: { success: 0 },
  });
  await expect(run(feed.deletePost, postId)).rejects.toMatchObject({ result: { success: 0 } });
  await signInAs(maya);
  expect(await run(feed.deletePost, postId)).toMatchObject({ success: 1 });
  expect((await run(feed.fetchFeedPost, postId)).postDetailsList).toEqual([]);
});

it('notifies colleagues who are mentioned in a comment', async () => {
  const { postId = '' } = (await fetchNewestPost()) ?? {};
  const mention = person('Tomás', String(tomas.id));
  const message = sampleMessage({ text: 'Ask Tomás', marks: [['Tomás', mention]] });
  await run(comments.createComment, { ...emptyFields, postId, body: JSON.parse(message) });
  await signInAs(tomas);
  const [notification] = await run(notifications.getNotifications, firstPage(undefined));
  expect(notification).toMatchObject({ listingParams: { body: 'Ask Tomás' } });
});

it('rejects a comment with an offensive word, and returns the word', async () => {
  const [post] = await run(feed.getFeeds, firstPage(group()));
  const comment = { ...emptyFields, postId: post?.postId ?? '' };
  const rejectedComment = run(comments.createComment, { ...comment, body: body('Damn, Idiot!') });
  await expect(rejectedComment).rejects.toMatchObject({
    result: { success: 0, profanity: 'idiot' },
  });
});

it('counts only the first vote of a person', async () => {
  const { id: postId, poll } = openPoll({ company: local.company, user: maya });
  const response = (index: number) =>
    run(polls.answerPoll, { pollId: poll.id, postId, optionId: poll.options[index]?.id ?? '' });
  const votes = poll.votes.size;
  await response(0);
  expect(await response(1)).toMatchObject({
    isPollAnswered: 1,
    answer: [poll.options[0]?.id],
    results: { totalResponses: votes + 1 },
  });
});

it('adds a person to a closed group when an admin approves the request', async () => {
  const groupId = group();
  const fetchMembership = async () =>
    (await run(groups.fetchGroupDetails, groupId)).loggedInUserType;
  await signInAs(amara);
  expect(await fetchMembership()).toBe('notmember');
  await run(groups.joinGroup, groupId);
  expect(await fetchMembership()).toBe('request_to_join');
  const decision = { groupId, userId: String(amara.id), action: 'approve' } as const;
  await expect(run(groups.approveOrRejectRequest, decision)).rejects.toMatchObject({
    result: { success: '0' },
  });
  await signInAs(maya);
  await run(groups.approveOrRejectRequest, decision);
  await signInAs(amara);
  expect(await fetchMembership()).toBe('member');
});

it('finds posts by text and author, and escapes HTML in the results', async () => {
  await run(feed.createPost, {
    ...emptyFields,
    groupId: group(),
    body: body('<img src=x> is how Wombats begin'),
  });
  const result = await run(search.searchPostsPostedBy, {
    text: 'wombats',
    userIds: [btoa(String(maya.id))],
    groupIds: [group()],
  });
  expect(result.defaultFeedData.map(({ message }) => message)).toEqual([
    '&lt;img src=x&gt; is how <span>Wombats</span> begin',
  ]);
  expect(await run(search.fetchRecentSearches)).toMatchObject([
    { serachText: 'wombats' },
    {},
    {},
    {},
  ]);
  await signInAs(amara);
  const searchInGroup = { text: 'wombats', userIds: [btoa(String(tomas.id))], groupIds: [group()] };
  expect((await run(search.searchPostsPostedBy, searchInGroup)).defaultFeedTotal).toBe(0);
});

it('returns the hidden fields of a profile only to its owner', async () => {
  const changes = { bio: 'Hello!', birthdateVisibility: 0, primaryMobileVisibility: 0 };
  await run(profile.updateProfile, changes);
  expect((await run(profile.fetchProfileUser, '')).employeeBirthdate).not.toBe('');
  await signInAs(tomas);
  const visibleProfile = await run(profile.fetchProfileUser, btoa(String(maya.id)));
  expect(visibleProfile).toMatchObject({ employeeBirthdate: '', employeePrimaryMobile: '' });
  expect(visibleProfile.userProfileDetailEntity[0]?.bio).toBe('Hello!');
});

it('returns each person of the directory exactly once', async () => {
  const ids = new Set<number>();
  let page = [];
  let offset = 0;
  do {
    page = [...(await run(people.searchEmployees, { input: '', offset, page: offset / 20 }))];
    for (const { employeeUserId } of page) ids.add(employeeUserId);
    offset += page.length;
  } while (page.length > 0);
  expect([ids.size, offset]).toEqual([staff(local.company).all.length, ids.size]);
});

const picture = 'data:image/png;base64,iVBORw0KGgo=#/lake.png';
