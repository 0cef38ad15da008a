/*
 * Builds the app's complete page table by merging the tables of the features and shared modules
 * with the pages defined here. Each page defined here names its view through a callback with a
 * dynamic import, so building the table doesn't load the view's module. A path is stated only
 * where a page has an address of its own, such as "dashboard" for the feed.
 */
import { awardPages } from '#/features/awards/routes';
import { benefitPages } from '#/features/benefits/routes';
import { budgetPages } from '#/features/budgets/routes';
import { composerPages } from '#/features/composer/routes';
import { directoryPages } from '#/features/directory/routes';
import { feedPages } from '#/features/feed/routes';
import { groupPages } from '#/features/groups/routes';
import { helpPages } from '#/features/help/routes';
import { inboxPages } from '#/features/inbox/routes';
import { leaderboardPages } from '#/features/leaderboard/routes';
import { morePages } from '#/features/more/routes';
import { orderPages } from '#/features/orders/routes';
import { profilePages } from '#/features/profile/routes';
import { searchPages } from '#/features/search/routes';
import { statementPages } from '#/features/statement/routes';
import { surveyPages } from '#/features/surveys/routes';
import { lazyView, type PageTable, pages } from '#/navigation/pages/pageTable';
import { composePages } from '#/shared/compose/routes';
import { groupSelectionPages } from '#/shared/groups/routes';
import { mediaPages } from '#/shared/media/routes';
import { postPages } from '#/shared/posts/routes';
import { webPages } from '#/shared/web/routes';

/** Pages that need global state, such as the user and the language. */
const appPages = pages({
  login: { name: 'LoginRoute', page: lazyView(() => import('./signInPages'), 'Login') },
  loginWithPassword: {
    name: 'LoginWithPasswordRoute',
    page: lazyView(() => import('./signInPages'), 'LoginWithPassword'),
  },
  main: { name: 'MainRoute', page: lazyView(() => import('./mainPages'), 'Main') },
  feedMainPage: {
    name: 'FeedMainRoute',
    path: 'dashboard',
    page: lazyView(() => import('./mainPages'), 'Home'),
  },
  sideMenuPage: { name: 'SideMenuRoute', page: lazyView(() => import('./mainPages'), 'SideMenu') },
  accountSettingPage: {
    name: 'AccountSettingRoute',
    path: 'account',
    page: lazyView(() => import('./accountPages'), 'AccountSettings'),
  },
});

/**
 * Keys must be unique across all these tables: if two of them define the same page, the later
 * spread silently replaces the earlier entry. A new feature's pages become part of this table only
 * once they are spread here.
 */
export const routes: PageTable = {
  ...appPages,
  ...awardPages,
  ...benefitPages,
  ...budgetPages,
  ...composePages,
  ...composerPages,
  ...directoryPages,
  ...feedPages,
  ...groupSelectionPages,
  ...groupPages,
  ...helpPages,
  ...inboxPages,
  ...leaderboardPages,
  ...mediaPages,
  ...morePages,
  ...orderPages,
  ...postPages,
  ...profilePages,
  ...searchPages,
  ...statementPages,
  ...surveyPages,
  ...webPages,
};
