/*
 * Declares the fixed sets of values that the app distinguishes. Each constant is paired with a
 * type of the same name, derived from it, so one import serves as both value and type and a new
 * member extends both. Only the approval statuses carry data, a numeric code by which they are
 * looked up.
 */
import { enumeration, findMember, type MemberOf } from '#/core/records/enumeration';

export const ApprovalStatus = enumeration('ApprovalStatus', {
  pending: { code: 0 },
  approved: { code: 1 },
  declined: { code: 2 },
  revoked: { code: 3 },
  processing: { code: 4 },
  failed: { code: 5 },
});
export type ApprovalStatus = MemberOf<typeof ApprovalStatus>;

/**
 * Code 2 gives `declined`. An unknown code such as 9, or `undefined`, matches no member and counts
 * as `processing`, so callers cannot tell these cases from a real code 4.
 */
export function approvalStatusOf(code: number | undefined): ApprovalStatus {
  return findMember(ApprovalStatus, (status) => status.code === code) ?? ApprovalStatus.processing;
}

export const BottomTab = enumeration('BottomTab', [
  'home',
  'redeem',
  'recognise',
  'benefits',
  'more',
]);
export type BottomTab = MemberOf<typeof BottomTab>;

export const NotificationsTab = enumeration('NotificationsTab', [
  'all',
  'surveyInvites',
  'birthday',
  'workAnniversary',
  'newHires',
]);
export type NotificationsTab = MemberOf<typeof NotificationsTab>;

export const NotificationType = enumeration('NotificationType', ['unknown']);
export type NotificationType = MemberOf<typeof NotificationType>;

export const VideoPlayerType = enumeration('VideoPlayerType', ['youtube', 'vimeo', 'other']);
export type VideoPlayerType = MemberOf<typeof VideoPlayerType>;

/** The type of an attachment to a post or comment. */
export const ImageType = enumeration('ImageType', [
  'camera',
  'gallery',
  'video',
  'document',
  'gif',
]);
export type ImageType = MemberOf<typeof ImageType>;

export const SuggestionPosition = enumeration('SuggestionPosition', ['Top', 'Bottom']);
export type SuggestionPosition = MemberOf<typeof SuggestionPosition>;

/**
 * Kept apart from `ImageType`, which also has `gif`.
 */
export const EventMediaType = enumeration('EventMediaType', [
  'camera',
  'document',
  'gallery',
  'video',
]);
export type EventMediaType = MemberOf<typeof EventMediaType>;

export const FeedPostVariant = enumeration('FeedPostVariant', ['details', 'list']);
export type FeedPostVariant = MemberOf<typeof FeedPostVariant>;
