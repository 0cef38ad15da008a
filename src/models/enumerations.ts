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

export function approvalStatusOf(code: number | undefined): ApprovalStatus {
  return findMember(ApprovalStatus, (status) => status.code === code) ?? ApprovalStatus.processing;
}

/** What an approver chooses at the current level of a nomination. */
export const ApproverSelection = enumeration('ApproverSelection', {
  selectApprover: { code: 0 },
  selectBudget: { code: 1 },
  undefined: { code: 2 },
});
export type ApproverSelection = MemberOf<typeof ApproverSelection>;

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

export const InitialAppRoute = enumeration('InitialAppRoute', ['branding', 'login', 'main']);
export type InitialAppRoute = MemberOf<typeof InitialAppRoute>;

export const VideoPlayerType = enumeration('VideoPlayerType', ['youtube', 'vimeo', 'other']);
export type VideoPlayerType = MemberOf<typeof VideoPlayerType>;

/** The kind of an attachment chosen for a post or comment. */
export const ImageType = enumeration('ImageType', [
  'camera',
  'gallery',
  'video',
  'document',
  'gif',
]);
export type ImageType = MemberOf<typeof ImageType>;

export const DeviceType = enumeration('DeviceType', ['mobile', 'tablet']);
export type DeviceType = MemberOf<typeof DeviceType>;

export const CompactFormatType = enumeration('CompactFormatType', ['short']);
export type CompactFormatType = MemberOf<typeof CompactFormatType>;

export const TooltipStatus = enumeration('TooltipStatus', ['isShowing', 'isHidden']);
export type TooltipStatus = MemberOf<typeof TooltipStatus>;

export const SuggestionPosition = enumeration('SuggestionPosition', ['Top', 'Bottom']);
export type SuggestionPosition = MemberOf<typeof SuggestionPosition>;

export const AlertSheetType = enumeration('AlertSheetType', ['archive', 'leave']);
export type AlertSheetType = MemberOf<typeof AlertSheetType>;

export const BottomSheetType = enumeration('BottomSheetType', ['alert', 'award', 'noInternet']);
export type BottomSheetType = MemberOf<typeof BottomSheetType>;

export const ScreenType = enumeration('ScreenType', ['mobile', 'tablet', 'ultraTablet']);
export type ScreenType = MemberOf<typeof ScreenType>;

export function screenTypeFor(width: number): ScreenType {
  if (width <= 450) return ScreenType.mobile;
  return width <= 900 ? ScreenType.tablet : ScreenType.ultraTablet;
}

export const AppThemeType = enumeration('AppThemeType', ['dark', 'light']);
export type AppThemeType = MemberOf<typeof AppThemeType>;

export const AwardSheetType = enumeration('AwardSheetType', ['approve', 'reject', 'revoke']);
export type AwardSheetType = MemberOf<typeof AwardSheetType>;

/** Which of two bubble styles a comment takes in an award's thread. */
export const MessageType = enumeration('MessageType', ['first', 'second']);
export type MessageType = MemberOf<typeof MessageType>;

export const EventMediaType = enumeration('EventMediaType', [
  'camera',
  'document',
  'gallery',
  'video',
]);
export type EventMediaType = MemberOf<typeof EventMediaType>;

export const FeedPostVariant = enumeration('FeedPostVariant', ['details', 'list']);
export type FeedPostVariant = MemberOf<typeof FeedPostVariant>;

export const CelebrationPostType = enumeration('CelebrationPostType', ['multiple', 'single']);
export type CelebrationPostType = MemberOf<typeof CelebrationPostType>;

export const GroupActionType = enumeration('GroupActionType', ['approve', 'reject']);
export type GroupActionType = MemberOf<typeof GroupActionType>;

export const GroupErrorType = enumeration('GroupErrorType', ['error', 'normal', 'success']);
export type GroupErrorType = MemberOf<typeof GroupErrorType>;

export const GroupPermissionType = enumeration('GroupPermissionType', [
  'adminCanComment',
  'adminCanPost',
  'memberCanComment',
  'memberCanPost',
]);
export type GroupPermissionType = MemberOf<typeof GroupPermissionType>;

export const CopyType = enumeration('CopyType', ['code', 'pin']);
export type CopyType = MemberOf<typeof CopyType>;

export const QuickSearchOptionEnum = enumeration('QuickSearchOptionEnum', [
  'postCreatedByMe',
  'postedMentionMe',
  'uploadFile',
]);
export type QuickSearchOptionEnum = MemberOf<typeof QuickSearchOptionEnum>;

export const VisibilityType = enumeration('VisibilityType', ['birthday', 'joinDate', 'phone']);
export type VisibilityType = MemberOf<typeof VisibilityType>;

export const TextFieldType = enumeration('TextFieldType', [
  'facebook',
  'instagram',
  'linkedIn',
  'personal',
  'twitter',
]);
export type TextFieldType = MemberOf<typeof TextFieldType>;

/** How far a fetched list has come. */
export const ApiResultType = enumeration('ApiResultType', [
  'available',
  'empty',
  'init',
  'loading',
]);
export type ApiResultType = MemberOf<typeof ApiResultType>;
