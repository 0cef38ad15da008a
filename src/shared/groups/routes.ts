/*
 * Adds two group pages to the page table; a dynamic import loads the module of each view
 * separately.
 */
import { lazyView, pages } from '#/navigation/pages/pageTable';

export const groupSelectionPages = pages({
  groupSwitchSheet: {
    name: 'GroupSwitchSheet',
    sheet: 'full',
    page: lazyView(() => import('./GroupSwitchSheet'), 'GroupSwitchSheet'),
  },
  forwardGroupScreen: {
    name: 'ForwardGroupRoute',
    needs: 'groups',
    page: lazyView(() => import('./ForwardGroupPage'), 'ForwardGroupPage'),
  },
});
