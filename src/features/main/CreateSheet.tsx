import { createOutline, giftOutline, ribbonOutline } from 'ionicons/icons';
import { preferences } from '#/core/preferences/preferences';
import type { MessageKey } from '#/messages/table';
import { text } from '#/messages/text';
import { AppPopupInfo, AppRouteInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
import { openAppreciateFeed } from '#/navigation/openPath';
import { Icon } from '#/views/art/Icon';
import { SheetOptionRow } from '#/views/small/SheetOptionRow';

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
  const childWidget = <CreateSheet />;
  const sheet = AppPopupInfo.commonBottomDetailsSheet({ isTopBarShowing: true, childWidget });
  const chosen = await appNavigator().showBottomSheet<Choice>(sheet);
  const made = await chosen?.open();
  if (made) onPostCreated();
}

function CreateSheet() {
  const menu = preferences().get('aclMenuList');
  const offered = CHOICES.filter((choice) => !choice.menu || menu.includes(choice.menu));
  return offered.map((choice) => (
    <SheetOptionRow
      key={choice.label}
      icon={<Icon icon={choice.icon} />}
      label={text(choice.label)}
      onPress={() => appNavigator().pop(choice)}
      showDivider
    />
  ));
}
