/*
 * Searches people, groups, posts and attachments, and keeps each user's recent search texts. The
 * text and attachment searches share one path: parseSearch turns the request into a Search,
 * searchPosts finds the hits, pageHits sorts them into a result for one group or for several, and
 * toHitRow supplies the common fields of a row. They differ in the text that is searched and in
 * what each row adds. The only state written here is the list of recent searches.
 */
import {
  AttachmentSearch,
  DatumSearchRecent,
  DefaultAttachmentDatum,
  DefaultFeedDatum,
  EmployeeDetailFilter,
  ResultGroupFilter,
  SearchAttachmentsResponseData,
  SearchFilterGroupsResponseData,
  SearchFilterUsersResponseData,
  SearchRecentSuggestionsResponseData,
  SearchTextResponseData,
} from '#/models/search/replies';
import { createReply } from '../api/create-reply';
import type { OperationContext, OperationTable } from '../api/operation';
import { employeeFields, encodeId, findPerson } from '../api/people';
import { getMap, getNumber, getPage, getText, type Variables } from '../api/variables';
import { groups } from '../company/groups/groups';
import { compareByName, people } from '../company/people/people';
import { recentSearches } from '../company/search/recent-searches';
import { type Hit, type Search, searchPosts } from '../company/search/search';
import { createExcerpt, highlightText } from '../replies/excerpt';
import { groupFields } from '../replies/groups';
import { toAttachment } from '../replies/posts';

export const operations: OperationTable = {
  'feed_mobile.query.search_tags_query_encoded': (variables, context) => {
    // The copy keeps the in-place sort from reordering the array that the search returned.
    const foundPeople = [...people(context.company).search(getText(variables, 'search_term'))].sort(
      compareByName,
    );
    // The encoded id stands after the spread, so it wins over a field of the same name from
    // employeeFields.
    const employeeDetails = getPage(foundPeople, variables).map(
      (person) =>
        new EmployeeDetailFilter({
          ...employeeFields(person, context),
          employeeUserId: encodeId(person),
        }),
    );
    return createReply(SearchFilterUsersResponseData, {
      fetchEmployeesEncoded: { success: 1, employeeDetails },
    });
  },

  'feed.query.share_post_query': (variables, context) => {
    const searchText = getText(variables, 'search_term').trim().toLowerCase();
    // Archived groups are left out because these are the targets for sharing a post. Blank text
    // keeps the remaining groups of the user.
    const foundGroups = groups(context.company)
      .listFor(context.user)
      .filter(({ name, isArchived }) => !isArchived && name.toLowerCase().includes(searchText));
    const result = getPage(foundGroups, variables).map(
      (group) => new ResultGroupFilter(groupFields(group, context)),
    );
    return createReply(SearchFilterGroupsResponseData, { sharePost: { success: '1', result } });
  },

  'feed_mobile.query.getRecentSearchSuggestionsQuery': (variables, { company, user }) => {
    const texts = getPage(recentSearches(company).listFor(user), variables);
    const data = texts.map((serachText) => new DatumSearchRecent({ serachText }));
    return createReply(SearchRecentSuggestionsResponseData, {
      getRecentSearchSuggestions: { success: 1, data },
    });
  },

  'feed_mobile.mutation.getTextSearchResultMutation': (variables, context) => {
    const { company, user } = context;
    const search = parseSearch(variables, context);
    // The text is stored before the search runs, so it is remembered even if nothing is found. A
    // search by filters alone has no text and isn't stored.
    if (search.text) recentSearches(company).add(user, search.text);
    // Hits without text would give empty rows. They are removed before paging so that the totals
    // don't count them.
    const hits = searchPosts(company, user, search).filter((hit) => hit.text !== '');
    const { inOne, inSeveral } = pageHits(hits, search, variables);
    // Only the first group gives the default name, even if several are searched. Without groups
    // the id is undefined, and so is the name.
    const [groupId] = search.groupIds;
    const rows = (part: readonly Hit[]) =>
      part.map((hit) => {
        // The excerpt is cut first and highlighted afterwards. The other way round, the cut could
        // fall inside the highlighting.
        const message = highlightText(createExcerpt(hit.text, search.text), search.text);
        return new DefaultFeedDatum({ ...toHitRow(hit, context), message });
      });
    return createReply(SearchTextResponseData, {
      getTextSearchResult: {
        success: 1,
        // `find` would return the default group for an empty id.
        defaultGroupName: groupId && groups(company).find(groupId)?.name,
        defaultFeedTotal: inOne.total,
        defaultFeedData: rows(inOne.page),
        feedTotal: inSeveral.total,
        feedData: rows(inSeveral.page),
      },
    });
  },

  'feed_mobile.mutation.getAttachmentResultMutation': (variables, context) => {
    const search = parseSearch(variables, context);
    // Makes searchPosts work on file names in place of the message text. The line break keeps the
    // names apart, so that 'plan' and 'net' don't run together as 'plannet'.
    const namesOf = ({ message }: Hit) => message.attachments.map(({ name }) => name).join('\n');
    const hits = searchPosts(context.company, context.user, search, namesOf);
    // A message without attachments has an empty text here, but can still be a hit when the search
    // has no text. Such hits are dropped before paging, so the totals count only messages with
    // files.
    const withFiles = hits.filter(({ message }) => message.attachments.length > 0);
    const { inOne, inSeveral } = pageHits(withFiles, search, variables);
    const rows = (part: readonly Hit[]) =>
      part.map((hit) => {
        const attachments = hit.message.attachments.map((attachment) => {
          const name = highlightText(attachment.name, search.text);
          return new AttachmentSearch({ ...toAttachment(attachment, context), name });
        });
        return new DefaultAttachmentDatum({ ...toHitRow(hit, context), attachments });
      });
    return createReply(SearchAttachmentsResponseData, {
      getAttachmentResult: {
        success: 1,
        defaultAttachmentTotal: inOne.total,
        defaultAttachmentData: rows(inOne.page),
        attachmentTotal: inSeveral.total,
        attachmentData: rows(inSeveral.page),
      },
    });
  },
};

/**
 * Reads the filters from `upload_data`. The ids of people are decoded to the ids that posts use,
 * while group ids stay text. A missing filter becomes an empty list, which sets no limit.
 */
function parseSearch(variables: Variables, { company }: OperationContext): Search {
  const input = getMap(variables, 'upload_data');
  // Accepts anything: a value that isn't a list counts as empty, and empty entries such as null or
  // '' are dropped so that they don't act as filters.
  const readList = (name: string) => {
    const list = input[name];
    return Array.isArray(list) ? list.filter(Boolean).map(String) : [];
  };
  // Unknown people get the id -1, which matches nothing. An empty list would match everyone. Valid
  // ids are always Base64 here.
  const idsIn = (name: string) =>
    readList(name).map((id) => (/^\d/.test(id) ? -1 : (findPerson(company, id)?.id ?? -1)));
  return {
    text: getText(input, 'text').trim(),
    authorIds: idsIn('postedby'),
    namedIds: idsIn('tagedon'),
    groupIds: readList('group_ids'),
  };
}

/** Returns matches in pages if one group is searched, and all at once for several groups. */
function pageHits(hits: readonly Hit[], { groupIds }: Search, variables: Variables) {
  const offset = getNumber(variables, 'default_offset');
  const limit = getNumber(variables, 'default_limit', 10);
  const noHits = { total: 0, page: [] };
  // A search without a group also takes the path for one group below, because only two or more
  // groups count as several.
  if (groupIds.length > 1) {
    return { inOne: noHits, inSeveral: { total: hits.length, page: hits } };
  }
  // With offset 20 and limit 10, the page holds the hits at positions 20 to 29, or fewer at the
  // end. The total is still the number of hits on all pages.
  return {
    inOne: { total: hits.length, page: hits.slice(offset, offset + limit) },
    inSeveral: noHits,
  };
}

/**
 * Describes a hit in a post or in one of its comments. `message` is the part that matched and
 * gives author, time and tags, while the post and group ids come from the post in both cases. An
 * author who can't be found gets an empty id and the company's name. Callers spread the result
 * first and can then replace `message`.
 */
function toHitRow({ post, comment, message, text }: Hit, { company }: OperationContext) {
  const author = people(company).find(message.authorId);
  return {
    postId: post.id,
    groupId: post.groupId,
    commentId: comment?.id ?? '',
    createdAt: String(message.writtenAt.getTime()),
    isTownhall: 0,
    type: comment ? 'comment' : 'post',
    message: text,
    createdBy: author ? encodeId(author) : '',
    createdByFirstName: author?.firstName ?? company.name,
    tags: message.people,
  };
}
