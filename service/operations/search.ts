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
import { answer } from '../api/answer';
import type { Context, Operations } from '../api/operation';
import { employeeFields, encodedIdOf, personWith } from '../api/people';
import { mapIn, numberIn, pageOf, textIn, type Variables } from '../api/variables';
import { groups } from '../company/groups/groups';
import { byName, people } from '../company/people/people';
import { recentSearches } from '../company/search/recent';
import { type Hit, type Search, search } from '../company/search/search';
import { excerpt, marked } from '../replies/excerpt';
import { groupFields } from '../replies/groups';
import { attachmentOf } from '../replies/posts';

export const operations: Operations = {
  'feed_mobile.query.search_tags_query_encoded': (variables, context) => {
    const found = [...people(context.company).search(textIn(variables, 'search_term'))].sort(
      byName,
    );
    const employeeDetails = pageOf(found, variables).map(
      (person) =>
        new EmployeeDetailFilter({
          ...employeeFields(person, context),
          employeeUserId: encodedIdOf(person),
        }),
    );
    return answer(SearchFilterUsersResponseData, {
      fetchEmployeesEncoded: { success: 1, employeeDetails },
    });
  },

  'feed.query.share_post_query': (variables, context) => {
    const wanted = textIn(variables, 'search_term').trim().toLowerCase();
    const found = groups(context.company)
      .of(context.user)
      .filter(({ name, isArchived }) => !isArchived && name.toLowerCase().includes(wanted));
    const result = pageOf(found, variables).map(
      (group) => new ResultGroupFilter(groupFields(group, context)),
    );
    return answer(SearchFilterGroupsResponseData, { sharePost: { success: '1', result } });
  },

  'feed_mobile.query.getRecentSearchSuggestionsQuery': (variables, { company, user }) => {
    const texts = pageOf(recentSearches(company).of(user), variables);
    const data = texts.map((serachText) => new DatumSearchRecent({ serachText }));
    return answer(SearchRecentSuggestionsResponseData, {
      getRecentSearchSuggestions: { success: 1, data },
    });
  },

  'feed_mobile.mutation.getTextSearchResultMutation': (variables, context) => {
    const { company, user } = context;
    const wanted = searchIn(variables, context);
    if (wanted.text) recentSearches(company).remember(user, wanted.text);
    const hits = search(company, user, wanted).filter((hit) => hit.text !== '');
    const { inOne, inSeveral } = partsOf(hits, wanted, variables);
    const [groupId] = wanted.groupIds;
    const rows = (part: readonly Hit[]) =>
      part.map((hit) => {
        const message = marked(excerpt(hit.text, wanted.text), wanted.text);
        return new DefaultFeedDatum({ ...rowOf(hit, context), message });
      });
    return answer(SearchTextResponseData, {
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
    const wanted = searchIn(variables, context);
    const namesOf = ({ found }: Hit) => found.attachments.map(({ name }) => name).join('\n');
    const hits = search(context.company, context.user, wanted, namesOf);
    const withFiles = hits.filter(({ found }) => found.attachments.length > 0);
    const { inOne, inSeveral } = partsOf(withFiles, wanted, variables);
    const rows = (part: readonly Hit[]) =>
      part.map((hit) => {
        const attachments = hit.found.attachments.map((attachment) => {
          const name = marked(attachment.name, wanted.text);
          return new AttachmentSearch({ ...attachmentOf(attachment, context), name });
        });
        return new DefaultAttachmentDatum({ ...rowOf(hit, context), attachments });
      });
    return answer(SearchAttachmentsResponseData, {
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

function searchIn(variables: Variables, { company }: Context): Search {
  const given = mapIn(variables, 'upload_data');
  const listIn = (name: string) => {
    const list = given[name];
    return Array.isArray(list) ? list.filter(Boolean).map(String) : [];
  };
  // Unknown people get the id -1, which matches nothing. An empty list would match everyone. Valid
  // ids are always Base64 here.
  const idsIn = (name: string) =>
    listIn(name).map((id) => (/^\d/.test(id) ? -1 : (personWith(company, id)?.id ?? -1)));
  return {
    text: textIn(given, 'text').trim(),
    authorIds: idsIn('postedby'),
    namedIds: idsIn('tagedon'),
    groupIds: listIn('group_ids'),
  };
}

/** Returns matches in pages if one group is searched, and all at once for several groups. */
function partsOf(hits: readonly Hit[], { groupIds }: Search, variables: Variables) {
  const offset = numberIn(variables, 'default_offset');
  const limit = numberIn(variables, 'default_limit', 10);
  const nothing = { total: 0, page: [] };
  if (groupIds.length > 1) {
    return { inOne: nothing, inSeveral: { total: hits.length, page: hits } };
  }
  return {
    inOne: { total: hits.length, page: hits.slice(offset, offset + limit) },
    inSeveral: nothing,
  };
}

function rowOf({ post, comment, found, text }: Hit, { company }: Context) {
  const author = people(company).find(found.authorId);
  return {
    postId: post.id,
    groupId: post.groupId,
    commentId: comment?.id ?? '',
    createdAt: String(found.writtenAt.getTime()),
    isTownhall: 0,
    type: comment ? 'comment' : 'post',
    message: text,
    createdBy: author ? encodedIdOf(author) : '',
    createdByFirstName: author?.firstName ?? company.name,
    tags: found.people,
  };
}
