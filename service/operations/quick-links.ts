import { QuickLinkData, QuickLinksResponse } from '#/models/home/replies';
import { answer } from '../api/answer';
import type { Operations } from '../api/operation';
import { pageOf, textIn } from '../api/variables';
import { quickLinks } from '../company/quick-links';

export const operations: Operations = {
  'quick_links.query.fetchQuickLinkList': (variables, { media, address }) => {
    const wanted = textIn(variables, 'search_term').trim().toLowerCase();
    const found = quickLinks
      .map(({ id, name, description, icon }) => ({
        id,
        linkName: name,
        linkDescription: description,
        linkUrl: address(`handbook/${id}`),
        linkImage: media(icon),
      }))
      .filter(({ linkName, linkUrl }) => `${linkName} ${linkUrl}`.toLowerCase().includes(wanted));
    return answer(QuickLinksResponse, {
      fetchQuickLinkList: {
        success: 1,
        count: found.length,
        quickLinkList: pageOf(found, variables).map((link) => new QuickLinkData(link)),
      },
    });
  },
};
