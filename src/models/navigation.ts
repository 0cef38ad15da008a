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
 * All routes, with the values that their pages show and the results with which they close. The view of a
 * route is declared in the `routes.ts` file of its feature.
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

/** All dialogs and sheets. Two of them are equal even if their callbacks differ. */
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
  /** For features that require a session. At present, all of them are behind the sign-in page. */
  requiredLoginDialog: {},
  commonBottomDetailsSheet: {
    title: string(),
    isTopBarShowing: boolean(),
    childWidget: reference<ReactNode>(),
  },
  networkErrorBottomSheet: {
    /**
     * The name of the submission that failed. The user may already be doing something else when the
     * message appears.
     */
    title: string(),
    message: string(),
    /** Loads information that the user should read before sending again. */
    loadHint: callback<() => Promise<string>>(),
    onRetryPressed: callback<Action>(),
    /** Replaces the text "Try Again". */
    retryTitle: string(),
    /**
     * Sends the request again, although the first one may still arrive. `undefined` if the user
     * can't do this.
     */
    onSendAgainPressed: callback<Action>(),
    /** Replaces the text "Send Again". */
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
