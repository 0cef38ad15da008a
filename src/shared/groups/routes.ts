import { lazily, pages } from '#/navigation/pages/pageTable';

export const groupChoicePages = pages({
  groupSwitchSheet: {
    name: 'GroupSwitchSheet',
    sheet: 'full',
    page: lazily(() => import('./GroupSwitchSheet'), 'GroupSwitchSheet'),
  },
  forwardGroupScreen: {
    name: 'ForwardGroupRoute',
    needs: 'groups',
    page: lazily(() => import('./ForwardGroupPage'), 'ForwardGroupPage'),
  },
});
