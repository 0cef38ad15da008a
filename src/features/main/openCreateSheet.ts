/*
 * Offers the things a user can create and opens the chosen one. The group on screen is read first
 * and handed to the option, so that a post can go to that group. The result of the opened page
 * travels back through `open`, and only `'created'` counts as published.
 */
import { createOutline, giftOutline, ribbonOutline } from 'ionicons/icons';
import type { MessageKey } from '#/messages/messageTable';
import { text } from '#/messages/text';
import type { Permission } from '#/models/access/permissions';
import { canPostIn } from '#/models/groups/groupMembership';
import { getVisibleGroup, type VisibleGroup } from '#/models/groups/visibleGroup';
import { AppRouteInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
import { chooseOption } from '#/navigation/chooseOption';
import { openAppreciateFeed } from '#/navigation/openPath';

interface CreateOption {
  readonly label: MessageKey;
  readonly icon: string;
  /**
   * Not checked in this module, but passed on to `chooseOption` with the rest of the option.
   */
  readonly needs?: Permission;
  readonly open: (visibleGroup?: VisibleGroup) => Promise<unknown>;
}

/**
 * Can refer to `openComposer` before its definition, because function declarations are hoisted.
 */
const CREATE_OPTIONS: readonly CreateOption[] = [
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

/** Opens the composer. If the user can't post in the visible group, they select another one first. */
async function openComposer({
  details,
  ...visibleGroup
}: Partial<VisibleGroup> = {}): Promise<unknown> {
  // Without details, for example when no group is visible, nothing is known to forbid posting, and
  // the composer opens directly.
  const mustSelectGroup = details && !canPostIn(details);
  const targetGroup = mustSelectGroup
    ? await appNavigator().push(AppRouteInfo.selectGroupScreen())
    : visibleGroup;
  // No group came back from the selection, so the composer stays closed and `openCreateSheet`
  // returns false. Without a visible group, `targetGroup` is an empty object, which passes this
  // check.
  if (!targetGroup) return undefined;
  return appNavigator().push(AppRouteInfo.createPost({ ...targetGroup, fromScreen: 'from_feed' }));
}

/** Lets the user choose what to create, and opens it. Returns whether something was published. */
export async function openCreateSheet(): Promise<boolean> {
  const visibleGroup = getVisibleGroup();
  const selectedOption = await chooseOption(CREATE_OPTIONS, undefined, text('appreciate'));
  // If no option was chosen, the comparison is with `undefined` and gives false.
  return (await selectedOption?.open(visibleGroup)) === 'created';
}
