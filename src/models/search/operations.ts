/*
 * Defines the requests of the search: colleagues and groups for the filter, recent searches, and
 * the search itself in posts and in attachments. Each query turns its arguments into backend
 * variables, names the type that decodes the answer, and maps the relevant part of it to a record
 * or a list of records. The post and attachment searches each come in two variants that share
 * everything except the key under which the selected people are sent.
 */
import { getReplyData, getReplyField, query, required } from '#/core/operations/operation';
import {
  toSearchAttachmentEntity,
  toSearchFilterGroupEntity,
  toSearchFilterUsersEntity,
  toSearchRecentSuggestionEntity,
  toSearchTextEntity,
} from './records';
import {
  SearchAttachmentsResponseData,
  SearchFilterGroupsResponseData,
  SearchFilterUsersResponseData,
  SearchRecentSuggestionsResponseData,
  SearchTextResponseData,
} from './replies';

export const fetchFilterUsers = query({
  tag: 'feed_mobile',
  query: 'feed_mobile.query.search_tags_query_encoded',
  // Starts at offset 0 on each call, so a caller gets more colleagues by raising `limit`, not by
  // paging.
  variables: ({ text, limit }: { text: string; limit: number }) => ({
    limit,
    offset: 0,
    search_term: text,
  }),
  reply: SearchFilterUsersResponseData,
  result: (reply) =>
    toSearchFilterUsersEntity.list(getReplyField(reply, 'fetchEmployeesEncoded')?.employeeDetails),
});

export const fetchFilterGroups = query({
  tag: 'feed',
  query: 'feed.query.share_post_query',
  // Asks for the first 20 matching groups. There is no argument for further ones.
  variables: (text: string) => ({ limit: 20, offset: 0, search_term: text }),
  reply: SearchFilterGroupsResponseData,
  result: (reply) => toSearchFilterGroupEntity.list(getReplyField(reply, 'sharePost')?.result),
});

export const fetchRecentSearches = query({
  tag: 'feed_mobile',
  query: 'feed_mobile.query.getRecentSearchSuggestionsQuery',
  variables: () => ({ limit: 10 }),
  reply: SearchRecentSuggestionsResponseData,
  result: (reply) =>
    toSearchRecentSuggestionEntity.list(getReplyField(reply, 'getRecentSearchSuggestions')?.data),
});

interface Search {
  readonly text: string;
  readonly userIds: readonly string[];
  readonly groupIds: readonly string[];
  /** The offset of the next ten results. */
  readonly offset?: number;
}

/**
 * Returns the function that builds the variables, with `people` as the key for the user ids. For
 * 'postedby', the text 'tea', user '7', no groups and offset 10, it gives `default_offset` 10 and
 * `upload_data` {text: 'tea', postedby: ['7'], group_ids: []}. Pages have ten results, so the
 * offsets are 0, 10, 20 and so on.
 */
const searchVariables =
  (people: 'postedby' | 'tagedon') =>
  ({ text, userIds, groupIds, offset = 0 }: Search) => ({
    all_limit: 0,
    all_offset: 0,
    default_limit: 10,
    default_offset: offset,
    upload_data: { text, [people]: userIds, group_ids: groupIds },
  });

// Despite their names in the backend, these four searches are not mutations.
const postSearch = {
  tag: 'feed_mobile',
  query: 'feed_mobile.mutation.getTextSearchResultMutation',
  reply: SearchTextResponseData,
  // The result goes through `required` before it is mapped. The attachment search below has no
  // such step and hands a missing result to its mapper.
  result: (reply: SearchTextResponseData | undefined) =>
    toSearchTextEntity(required(reply?.data?.getTextSearchResult, 'getTextSearchResult')),
};

export const searchPostsPostedBy = query({ ...postSearch, variables: searchVariables('postedby') });

export const searchPostsTaggedOn = query({ ...postSearch, variables: searchVariables('tagedon') });

/**
 * Shared by both attachment searches. It has no `variables`, so it becomes a complete query only
 * when a variant adds them.
 */
const attachmentSearch = {
  tag: 'feed_mobile',
  query: 'feed_mobile.mutation.getAttachmentResultMutation',
  reply: SearchAttachmentsResponseData,
  result: (reply: SearchAttachmentsResponseData | undefined) =>
    toSearchAttachmentEntity(getReplyData(reply)?.getAttachmentResult),
};

export const searchAttachmentsPostedBy = query({
  ...attachmentSearch,
  variables: searchVariables('postedby'),
});

export const searchAttachmentsTaggedOn = query({
  ...attachmentSearch,
  variables: searchVariables('tagedon'),
});
