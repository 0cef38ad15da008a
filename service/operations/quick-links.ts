/*
 * Lists the quick links whose name or address contains the search text, one page at a time, with a
 * count of the matches on all pages.
 */
import { QuickLinksResponse } from '#/models/home/replies';
import { createReply } from '../api/create-reply';
import type { OperationTable } from '../api/operation';
import { getPage, getText } from '../api/variables';
import { quickLinks } from '../company/quick-links';

export const operations: OperationTable = {
  'quick_links.query.fetchQuickLinkList': (variables, { mediaUrl, baseUrl }) => {
    const searchText = getText(variables, 'search_term').trim().toLowerCase();
    // The links are converted before the filter because it also searches the finished address. The
    // description isn't searched, and blank text matches each link.
    const result = quickLinks
      .map(({ id, name, description, icon }) => ({
        id,
        linkName: name,
        linkDescription: description,
        linkUrl: baseUrl(`handbook/${id}`),
        linkImage: mediaUrl(icon),
      }))
      .filter(({ linkName, linkUrl }) =>
        `${linkName} ${linkUrl}`.toLowerCase().includes(searchText),
      );
    return createReply(QuickLinksResponse, {
      fetchQuickLinkList: {
        success: 1,
        count: result.length,
        quickLinkList: getPage(result, variables),
      },
    });
  },
};
