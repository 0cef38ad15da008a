import { integer, list, text } from '#/core/records/fields';
import { leftOut, mapper } from '#/core/records/mapper';
import { record } from '#/core/records/record';
import {
  DatumSearchRecent,
  DefaultAttachmentDatum,
  EmployeeDetailFilter,
  GetAttachmentResult,
  GetTextSearchResult,
  ResultGroupFilter,
} from './replies';

const hit = {
  postId: text(),
  groupId: text(),
  commentId: text(),
  createdAt: text(),
  isTownhall: integer(),
  type: text(),
  message: text(),
  createdBy: text(),
  createdByFirstName: text(),
};

/** A post or comment that matches the search. */
export class DefaultFeedDatumEntity extends record('DefaultFeedDatumEntity', hit) {}

/** Matches in the user's default group, and those in the groups of the search filter. */
class SearchTextEntity extends record('SearchTextEntity', {
  success: integer(),
  message: text(),
  defaultFeedData: list(DefaultFeedDatumEntity),
  defaultFeedTotal: integer(),
  feedData: list(DefaultFeedDatumEntity),
  feedTotal: integer(),
  defaultGroupName: text(),
}) {}

export class AttachmentSearchEntity extends record('AttachmentSearchEntity', {
  name: text(),
  type: text(),
  src: text(),
}) {}

export class DefaultAttachmentDatumEntity extends record('DefaultAttachmentDatumEntity', {
  attachments: list(AttachmentSearchEntity),
  ...hit,
  tags: list(integer()).optional(),
}) {}

class SearchAttachmentEntity extends record('SearchAttachmentEntity', {
  success: integer(),
  message: text(),
  defaultAttachmentData: list(DefaultAttachmentDatumEntity),
  defaultAttachmentTotal: integer(),
  attachmentData: list(DefaultAttachmentDatumEntity),
  attachmentTotal: integer(),
}) {}

export class SearchFilterGroupEntity extends record('SearchFilterGroupEntity', {
  groupId: text(),
  groupName: text(),
  description: text(),
  groupType: text(),
  groupIcon: text(),
}) {}

export class SearchFilterUsersEntity extends record('SearchFilterUsersEntity', {
  employeeUserId: text(),
  employeeFirstName: text(),
  employeeMiddleName: text(),
  employeeLastName: text(),
  employeeEmail: text(),
  profileImageDp: text(),
  employeeStatus: integer(),
}) {}

class SearchRecentSuggestionEntity extends record('SearchRecentSuggestionEntity', {
  serachText: text(),
}) {}

export const toSearchTextEntity = mapper(GetTextSearchResult, SearchTextEntity);

export const toDefaultAttachmentDatumEntity = mapper(
  DefaultAttachmentDatum,
  DefaultAttachmentDatumEntity,
  { tags: leftOut },
);

export const toSearchAttachmentEntity = mapper(GetAttachmentResult, SearchAttachmentEntity);

export const toSearchFilterGroupEntity = mapper(ResultGroupFilter, SearchFilterGroupEntity);

export const toSearchFilterUsersEntity = mapper(EmployeeDetailFilter, SearchFilterUsersEntity);

export const toSearchRecentSuggestionEntity = mapper(
  DatumSearchRecent,
  SearchRecentSuggestionEntity,
);
