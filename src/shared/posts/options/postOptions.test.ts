/*
 * Checks which options different users get for a post, by running the real option table and its
 * permission functions on small records. Each case combines a post, the group of the page and
 * optionally a feed with several groups, and lists the expected labels. No option is selected, so
 * the actions themselves aren't covered.
 */
import { expect, it } from 'vitest';
import { GroupDetailsDatum, PostDetailsEntity } from '#/models/feed/records';
import { GroupDetailsEntity, IntegrationStatusInfo, LinkedinInfo } from '#/models/groups/records';
import { postOptions } from './postOptions';

/**
 * Both values matter: canShareOnLinkedin requires status '1', and this type enables sharing for
 * 'post' and 'intro_post'. That is why the author of a poll in the same group isn't offered
 * LinkedIn.
 */
const linkedin = new LinkedinInfo({ status: '1', enabledPostTypes: ['message_announcements'] });
const member = { isMember: true, integrationStatus: new IntegrationStatusInfo({ linkedin }) };
const admin = { isMember: true, isAdmin: true };

it.each([
  {
    what: 'the author of a message',
    post: { postType: 'post', isCreator: true },
    group: member,
    offers: 'edit delete copy_link shared_on_linkedin forward_to_other_group',
  },
  {
    what: 'the author of a poll',
    post: { postType: 'poll', isCreator: true },
    group: member,
    offers: 'delete copy_link forward_to_other_group',
  },
  {
    what: 'the author of a welcome post, which shows no text',
    post: { postType: 'new_joinee_v2', isCreator: true },
    group: member,
    offers: 'delete copy_link forward_to_other_group',
  },
  {
    what: 'a reader who has already reported the post',
    post: { postType: 'post', isReported: true },
    group: { isMember: true },
    offers: 'copy_link forward_to_other_group',
  },
  {
    what: 'an admin of the group',
    post: { postType: 'appreciate' },
    group: admin,
    offers: 'delete report_abuse copy_link forward_to_other_group',
  },
  {
    what: 'a reader who isn’t a member of the group',
    post: { postType: 'post' },
    group: {},
    offers: 'report_abuse copy_link',
  },
  {
    what: 'an author who has left the group',
    post: { postType: 'post', isCreator: true },
    group: {},
    offers: 'copy_link',
  },
  {
    what: 'an admin of the visible group, in a feed with several groups',
    post: { postType: 'post', groupDetails: new GroupDetailsDatum({ isMember: true }) },
    group: admin,
    hasSeveralGroups: true,
    offers: 'report_abuse copy_link forward_to_other_group',
  },
])('offers $what: $offers', ({ post, group, hasSeveralGroups = false, offers }) => {
  // With several groups, canDelete reads the post's own group. In the last case isAdmin is only
  // set on the page's group, so 'delete' is missing although the user is an admin there.
  const context = { group: new GroupDetailsEntity(group), hasSeveralGroups };
  // Filters like openPostOptions: an option without isAvailable, such as 'copy_link', is kept.
  const availableOptions = [...postOptions.more, ...postOptions.share].filter(
    ({ isAvailable }) => isAvailable?.(new PostDetailsEntity(post), context) ?? true,
  );
  // Comparing the joined labels also fixes the order of the options.
  expect(availableOptions.map(({ label }) => label).join(' ')).toBe(offers);
});
