/*
 * Declares the records that the app uses for search results and the mappers that create them from
 * decoded replies. A record takes over the fields of its reply type through `requiredFields` and
 * replaces those whose items need a record of their own. Mappers pair fields by name, so a
 * property renamed in the reply type has to be renamed here too, or be given a rule.
 */
import { integer, list, string } from '#/core/records/fields';
import { keepDefault, mapper } from '#/core/records/mapper';
import { record } from '#/core/records/record';
import { requiredFields } from '#/core/records/requiredFields';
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
  requiredFields(DefaultFeedDatum, { without: ['tags'] }),
) {}

/** The matches in the user's default group, and in the groups of the search filter. */
class SearchTextEntity extends record('SearchTextEntity', {
  ...requiredFields(GetTextSearchResult),
  defaultFeedData: list(DefaultFeedDatumEntity),
  feedData: list(DefaultFeedDatumEntity),
}) {}

export class AttachmentSearchEntity extends record(
  'AttachmentSearchEntity',
  requiredFields(AttachmentSearch),
) {}

/**
 * The replaced fields must follow the spread, since the last entry for a name wins. Here the list
 * of tags as a whole may be missing, whereas in the reply single items of it may be.
 */
export class DefaultAttachmentDatumEntity extends record('DefaultAttachmentDatumEntity', {
  ...requiredFields(DefaultAttachmentDatum),
  attachments: list(AttachmentSearchEntity),
  tags: list(integer()).optional(),
}) {}

/**
 * Both lists have the same item type, so a hit looks the same whether it comes from the default
 * group or from the other groups. The class isn't exported: other modules get such records from
 * `toSearchAttachmentEntity`.
 */
class SearchAttachmentEntity extends record('SearchAttachmentEntity', {
  ...requiredFields(GetAttachmentResult),
  defaultAttachmentData: list(DefaultAttachmentDatumEntity),
  attachmentData: list(DefaultAttachmentDatumEntity),
}) {}

export class SearchFilterGroupEntity extends record(
  'SearchFilterGroupEntity',
  requiredFields(ResultGroupFilter),
) {}

export class SearchFilterUsersEntity extends record(
  'SearchFilterUsersEntity',
  requiredFields(EmployeeDetailFilter),
) {}

/**
 * Keeps just the text of a suggestion. The spelling of the property has to equal that in
 * `DatumSearchRecent`.
 */
class SearchRecentSuggestionEntity extends record('SearchRecentSuggestionEntity', {
  serachText: string(),
}) {}

export const toSearchTextEntity = mapper(GetTextSearchResult, SearchTextEntity);

/**
 * The tags need a rule because their types differ: the reply allows items without a value, but the
 * record has a list of integers that may be absent.
 */
export const toDefaultAttachmentDatumEntity = mapper(
  DefaultAttachmentDatum,
  DefaultAttachmentDatumEntity,
  { tags: keepDefault },
);

export const toSearchAttachmentEntity = mapper(GetAttachmentResult, SearchAttachmentEntity);

export const toSearchFilterGroupEntity = mapper(ResultGroupFilter, SearchFilterGroupEntity);

export const toSearchFilterUsersEntity = mapper(EmployeeDetailFilter, SearchFilterUsersEntity);

export const toSearchRecentSuggestionEntity = mapper(
  DatumSearchRecent,
  SearchRecentSuggestionEntity,
);
