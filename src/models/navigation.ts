import type { ReactNode } from 'react';
import { boolean, callback, reference, string } from '#/core/records/fields';
import { type UnionOf, union } from '#/core/records/union';
import { accountRoutes } from './account/routes';
import { awardRoutes } from './awards/routes';
import { budgetRoutes } from './budgets/routes';
import { feedRoutes } from './feed/routes';
import { groupRoutes } from './groups/routes';
import { homeRoutes } from './home/routes';
import { leaderboardRoutes } from './leaderboard/routes';
import { mediaRoutes } from './media/routes';
import { notificationRoutes } from './notifications/routes';
import { orderRoutes } from './orders/routes';
import { peopleRoutes } from './people/routes';
import { profileRoutes } from './profile/routes';
import { searchRoutes } from './search/routes';
import { surveyRoutes } from './surveys/routes';

/**
 * Every page that can be opened: what it shows, and what it answers when it closes. The view behind a route
 * is named in its feature's `routes.ts`.
 */
export const AppRouteInfo = union('AppRouteInfo', {
  branding: {},
  ...accountRoutes,
  ...awardRoutes,
  ...budgetRoutes,
  ...feedRoutes,
  ...groupRoutes,
  ...homeRoutes,
  ...leaderboardRoutes,
  ...mediaRoutes,
  ...notificationRoutes,
  ...orderRoutes,
  ...peopleRoutes,
  ...profileRoutes,
  ...searchRoutes,
  ...surveyRoutes,
});
export type AppRouteInfo = UnionOf<typeof AppRouteInfo>;

type Action = () => void;

/** Every dialog and sheet that can be shown. Two that differ only in what they do are equal. */
export const AppPopupInfo = union('AppPopupInfo', {
  confirmDialog: { message: string(), onPressed: callback<Action>() },
  alertDialog: {
    title: string(),
    message: string(),
    mainButtonTitle: string().optional(),
    secondButtonTitle: string().optional(),
    onPositivePressed: callback<Action>(),
    mainButtonColor: string().optional(),
  },
  /** For what needs a signed-in user. So far, all of that stands behind the sign-in page. */
  requiredLoginDialog: {},
  commonBottomDetailsSheet: {
    title: string(),
    isTopBarShowing: boolean(),
    childWidget: reference<ReactNode>(),
  },
  networkErrorBottomSheet: {
    /** What it is about, where the user may be doing something else by now. */
    title: string(),
    message: string(),
    /** Loads what the user should know before they send it again. */
    loadHint: callback<() => Promise<string>>(),
    onRetryPressed: callback<Action>(),
    /** Instead of "Try Again". */
    retryTitle: string(),
    /** Only where that is the user's to decide. */
    onSendAgainPressed: callback<Action>(),
    /** Instead of "Send Again". */
    sendAgainTitle: string(),
  },
  alert: {
    title: string(),
    message: string(),
    mainButtonTitle: string(),
    secondButtonTitle: string(),
    onPositivePressed: callback<Action>(),
  },
});
export type AppPopupInfo = UnionOf<typeof AppPopupInfo>;
