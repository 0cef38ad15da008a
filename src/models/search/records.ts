import { complete } from '#/core/records/complete';
import { integer, list, text } from '#/core/records/fields';
import { leftOut, mapper } from '#/core/records/mapper';
import { record } from '#/core/records/record';
import {
  AttachmentSearch,
  DatumSearchRecent,
  DefaultAttachmentDatum,
  DefaultFeedDatum,
  EmployeeDetailFilter,
  GetAttachmentResult,
  GetTextSearchResult,
  ResultGroupFilter,
} from './replies';

/** A post or comment that matches the search. */
export class DefaultFeedDatumEntity extends record(
  'DefaultFeedDatumEntity',
  complete(DefaultFeedDatum, { without: ['tags'] }),
) {}

/** Matches in the user's default group, and those in the groups of the search filter. */
class SearchTextEntity extends record('SearchTextEntity', {
  ...complete(GetTextSearchResult),
  defaultFeedData: list(DefaultFeedDatumEntity),
  feedData: list(DefaultFeedDatumEntity),
}) {}

export class AttachmentSearchEntity extends record(
  'AttachmentSearchEntity',
  complete(AttachmentSearch),
) {}

export class DefaultAttachmentDatumEntity extends record('DefaultAttachmentDatumEntity', {
  ...complete(DefaultAttachmentDatum),
  attachments: list(AttachmentSearchEntity),
  tags: list(integer()).optional(),
}) {}

class SearchAttachmentEntity extends record('SearchAttachmentEntity', {
  ...complete(GetAttachmentResult),
  defaultAttachmentData: list(DefaultAttachmentDatumEntity),
  attachmentData: list(DefaultAttachmentDatumEntity),
}) {}

export class SearchFilterGroupEntity extends record(
  'SearchFilterGroupEntity',
  complete(ResultGroupFilter),
) {}

export class SearchFilterUsersEntity extends record(
  'SearchFilterUsersEntity',
  complete(EmployeeDetailFilter),
) {}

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
