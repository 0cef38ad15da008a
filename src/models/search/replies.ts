import { reply } from '#/core/operations/reply';
import { anything, integer, list, nested, prose, text, words } from '#/core/records/fields';
import { record } from '#/core/records/record';

export class EmployeeDetailFilter extends record('EmployeeDetailFilter', {
  employeeUserId: text('employee_user_id'),
  employeeFirstName: words('employee_first_name'),
  employeeMiddleName: words('employee_middle_name'),
  employeeLastName: words('employee_last_name'),
  employeeEmail: text('employee_email'),
  profileImageDp: text('profile_image_dp'),
  employeeStatus: integer('employee_status'),
}) {}

export class FetchEmployeesEncoded extends record('FetchEmployeesEncoded', {
  success: integer('success'),
  employeeDetails: list(EmployeeDetailFilter, 'employee_details'),
}) {}

export class SearchFilterUsersResponseData extends reply(
  'SearchFilterUsersResponseData',
  'DataFilterUsers',
  {
    fetchEmployeesEncoded: nested(FetchEmployeesEncoded, 'fetchEmployeesEncoded'),
  },
) {}

export class ResultGroupFilter extends record('ResultGroupFilter', {
  groupId: text('group_id'),
  groupName: words('group_name'),
  description: prose('description'),
  groupType: text('group_type'),
  groupIcon: text('group_icon'),
}) {}

export class SharePost extends record('SharePost', {
  success: text('success'),
  message: text('message'),
  result: list(ResultGroupFilter, 'result'),
}) {}

export class SearchFilterGroupsResponseData extends reply(
  'SearchFilterGroupsResponseData',
  'DataFilterGroup',
  {
    sharePost: nested(SharePost, 'sharePost'),
  },
) {}

const hit = {
  postId: text('post_id'),
  groupId: text('group_id'),
  commentId: text('comment_id'),
  createdAt: text('created_at'),
  isTownhall: integer('is_townhall'),
  type: text('type'),
  message: text('message'),
  createdBy: words('created_by'),
  createdByFirstName: words('created_by_first_name'),
};

/** One post found by its text. */
export class DefaultFeedDatum extends record('DefaultFeedDatum', {
  ...hit,
  tags: list(anything(), 'tags'),
}) {}

export class GetTextSearchResult extends record('GetTextSearchResult', {
  success: integer('success'),
  message: text('message'),
  defaultFeedData: list(DefaultFeedDatum, 'default_feed_data'),
  defaultFeedTotal: integer('default_feed_total'),
  feedData: list(DefaultFeedDatum, 'feed_data'),
  feedTotal: integer('feed_total'),
  defaultGroupName: words('default_group_name'),
}) {}

export class SearchTextResponseData extends reply('SearchTextResponseData', 'DataSearchText', {
  getTextSearchResult: nested(GetTextSearchResult, 'getTextSearchResult'),
}) {}

export class AttachmentSearch extends record('AttachmentSearch', {
  name: words('name'),
  type: text('type'),
  src: text('src'),
}) {}

/** One post or comment found by its attachments. */
export class DefaultAttachmentDatum extends record('DefaultAttachmentDatum', {
  attachments: list(AttachmentSearch, 'attachments'),
  ...hit,
  tags: list(integer().optional(), 'tags'),
}) {}

export class GetAttachmentResult extends record('GetAttachmentResult', {
  success: integer('success'),
  message: text('message'),
  defaultAttachmentData: list(DefaultAttachmentDatum, 'default_attachment_data'),
  defaultAttachmentTotal: integer('default_attachment_total'),
  attachmentData: list(DefaultAttachmentDatum, 'attachment_data'),
  attachmentTotal: integer('attachment_total'),
}) {}

export class SearchAttachmentsResponseData extends reply(
  'SearchAttachmentsResponseData',
  'DataSearchAttachment',
  {
    getAttachmentResult: nested(GetAttachmentResult, 'getAttachmentResult'),
  },
) {}

export class DatumSearchRecent extends record('DatumSearchRecent', {
  serachText: text('serach_text'),
}) {}

export class GetRecentSearchSuggestions extends record('GetRecentSearchSuggestions', {
  success: integer('success'),
  data: list(DatumSearchRecent, 'data'),
}) {}

export class SearchRecentSuggestionsResponseData extends reply(
  'SearchRecentSuggestionsResponseData',
  'DataSearchRecent',
  { getRecentSearchSuggestions: nested(GetRecentSearchSuggestions, 'getRecentSearchSuggestions') },
) {}
