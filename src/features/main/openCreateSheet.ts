import { createOutline, giftOutline, ribbonOutline } from 'ionicons/icons';
import type { MessageKey } from '#/messages/table';
import { text } from '#/messages/text';
import type { Permission } from '#/models/access/may';
import { shownGroup } from '#/models/groups/shownGroup';
import { mayPostIn } from '#/models/groups/standing';
import { AppRouteInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
import { chooseOption } from '#/navigation/chooseOption';
import { openAppreciateFeed } from '#/navigation/openPath';

interface Choice {
  readonly label: MessageKey;
  readonly icon: string;
  readonly needs?: Permission;
  readonly open: (shown: ReturnType<typeof shownGroup>) => Promise<unknown>;
}

const CHOICES: readonly Choice[] = [
  { label: 'home_create_post', icon: createOutline, open: openComposer },
  {
    label: 'home_recognize_someone',
    icon: ribbonOutline,
    needs: 'recogniseEntry',
    open: openAppreciateFeed,
  },
  {
    label: 'home_wish_someone',
    icon: giftOutline,
    needs: 'wishEntry',
    open: () => appNavigator().push(AppRouteInfo.allInboxPage({ isForWishes: true })),
  },
];

/** If the user may not post in the group that shows, they choose another one first. */
async function openComposer(shown: ReturnType<typeof shownGroup>): Promise<unknown> {
  const isClosed = shown?.details && !mayPostIn(shown.details);
  const place = isClosed ? await appNavigator().push(AppRouteInfo.selectGroupScreen()) : shown;
  if (isClosed && !place) return undefined;
  const { groupId, groupName } = place ?? {};
  const fromScreen = 'from_feed';
  return appNavigator().push(AppRouteInfo.createPost({ groupId, groupName, fromScreen }));
}

/** Offers what can be made and opens what is chosen. Says whether something was published. */
export async function openCreateSheet(): Promise<boolean> {
  const shown = shownGroup();
  const chosen = await chooseOption(CHOICES, undefined, text('appreciate'));
  return (await chosen?.open(shown)) === 'created';
}
