/*
 * Declares the JSON shapes of the search answers: colleagues and groups for the filter, hits by
 * text, hits by attachment, and recent searches. An answer type wraps one result record under the
 * name of the backend operation, and that record holds status values next to the lists of items.
 * The operations unwrap these layers and pass the inner part to the mappers. Posts and attachments
 * share the fields of a hit, so a change to those affects both searches and the records derived
 * from them.
 */
import { reply } from '#/core/operations/reply';
import {
  anyValue,
  integer,
  list,
  longText,
  nested,
  shortText,
  string,
} from '#/core/records/fields';
import { record } from '#/core/records/record';

/**
 * The user id is text here, so it has to be compared with other text: '42' === 42 is false.
 */
export class EmployeeDetailFilter extends record('EmployeeDetailFilter', {
  employeeUserId: string('employee_user_id'),
  employeeFirstName: shortText('employee_first_name'),
  employeeMiddleName: shortText('employee_middle_name'),
  employeeLastName: shortText('employee_last_name'),
  employeeEmail: string('employee_email'),
  profileImageDp: string('profile_image_dp'),
  employeeStatus: integer('employee_status'),
}) {}

/**
 * The list has the key `employee_details` in snake case, although the operation around it is
 * written in camel case.
 */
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
  groupId: string('group_id'),
  groupName: shortText('group_name'),
  description: longText('description'),
  groupType: string('group_type'),
  groupIcon: string('group_icon'),
}) {}

/**
 * `success` is text in this answer but an integer in the other search results, so a shared check
 * for success would have to handle both.
 */
export class SharePost extends record('SharePost', {
  success: string('success'),
  message: string('message'),
  result: list(ResultGroupFilter, 'result'),
}) {}

export class SearchFilterGroupsResponseData extends reply(
  'SearchFilterGroupsResponseData',
  'DataFilterGroup',
  {
    sharePost: nested(SharePost, 'sharePost'),
  },
) {}

/**
 * The fields that both kinds of hit have. This is a plain object and not a record, so that it can
 * be spread into each declaration. `tags` isn't part of it because its items differ: a text hit
 * accepts any value, an attachment hit integers or nothing.
 */
const hit = {
  postId: string('post_id'),
  groupId: string('group_id'),
  commentId: string('comment_id'),
  createdAt: string('created_at'),
  isTownhall: integer('is_townhall'),
  type: string('type'),
  message: string('message'),
  createdBy: shortText('created_by'),
  createdByFirstName: shortText('created_by_first_name'),
};

/** A post that was found by its text. */
export class DefaultFeedDatum extends record('DefaultFeedDatum', {
  ...hit,
  tags: list(anyValue(), 'tags'),
}) {}

/**
 * Holds two separate result lists, each with its own total. `defaultFeedData` belongs to
 * `defaultFeedTotal`, and `feedData` to `feedTotal`. A total is a field of its own, so it may be
 * greater than the length of its list, which holds one page.
 */
export class GetTextSearchResult extends record('GetTextSearchResult', {
  success: integer('success'),
  message: string('message'),
  defaultFeedData: list(DefaultFeedDatum, 'default_feed_data'),
  defaultFeedTotal: integer('default_feed_total'),
  feedData: list(DefaultFeedDatum, 'feed_data'),
  feedTotal: integer('feed_total'),
  defaultGroupName: shortText('default_group_name'),
}) {}

export class SearchTextResponseData extends reply('SearchTextResponseData', 'DataSearchText', {
  getTextSearchResult: nested(GetTextSearchResult, 'getTextSearchResult'),
}) {}

export class AttachmentSearch extends record('AttachmentSearch', {
  name: shortText('name'),
  type: string('type'),
  src: string('src'),
}) {}

/** A post or comment that was found by its attachments. */
export class DefaultAttachmentDatum extends record('DefaultAttachmentDatum', {
  attachments: list(AttachmentSearch, 'attachments'),
  ...hit,
  tags: list(integer().optional(), 'tags'),
}) {}

/**
 * Built like `GetTextSearchResult`, with attachments in place of posts, but without the name of
 * the default group.
 */
export class GetAttachmentResult extends record('GetAttachmentResult', {
  success: integer('success'),
  message: string('message'),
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

/**
 * The key is read as spelled here. `SearchRecentSuggestionEntity` repeats the property name, so
 * both have to change together.
 */
export class DatumSearchRecent extends record('DatumSearchRecent', {
  serachText: string('serach_text'),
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
