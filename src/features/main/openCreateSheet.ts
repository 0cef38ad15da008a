import { createOutline, giftOutline, ribbonOutline } from 'ionicons/icons';
import { preferences } from '#/core/preferences/preferences';
import type { MessageKey } from '#/messages/table';
import { AppRouteInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
import { chooseOption } from '#/navigation/chooseOption';
import { openAppreciateFeed } from '#/navigation/openPath';

interface Choice {
  readonly label: MessageKey;
  readonly icon: string;
  /** The entry of the company's menu that it belongs to. */
  readonly menu?: string;
  /** Ends when the page has closed, with what was made there. */
  readonly open: () => Promise<unknown>;
}

const CHOICES: readonly Choice[] = [
  { label: 'home_create_post', icon: createOutline, open: openComposer },
  {
    label: 'home_recognize_someone',
    icon: ribbonOutline,
    menu: 'menuName.appreciateList',
    open: openAppreciateFeed,
  },
  {
    label: 'home_wish_someone',
    icon: giftOutline,
    menu: 'menuName.wishboard',
    open: () => appNavigator().push(AppRouteInfo.allInboxPage({ isForWishes: true })),
  },
];

function openComposer(): Promise<unknown> {
  const groupId = preferences().get('selected_group_id');
  const groupName = preferences().get('selected_group_name');
  const page = AppRouteInfo.createPost({ groupId, groupName, fromScreen: 'from_feed' });
  return appNavigator().push(page);
}

/** Offers what can be made, and opens what is chosen once the sheet has closed. */
export async function openCreateSheet(onPostCreated: () => void): Promise<void> {
  const menu = preferences().get('aclMenuList');
  const offered = CHOICES.filter((choice) => !choice.menu || menu.includes(choice.menu));
  const chosen = await chooseOption(offered);
  const made = await chosen?.open();
  if (made) onPostCreated();
}
