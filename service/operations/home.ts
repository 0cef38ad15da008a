/*
 * Supplies what the app needs when it starts: the access flags, the side menu and a summary of the
 * user's points with a few quick links. The access flags and the menu are the same for every user,
 * because their handlers read nothing from the context. The summary takes its balances and
 * earnings from the points ledger and compares the current month and quarter with the previous
 * ones.
 */
import {
  AppStartUpResponseData,
  MobileAclAccessData,
  QuickLinksData,
  SideMenu,
  SideMenuResponse,
} from '#/models/home/replies';
import { createRecord, createReply } from '../api/create-reply';
import type { OperationTable } from '../api/operation';
import { monthStarts } from '../company/month-starts';
import { pointsToPounds } from '../company/orders/vouchers';
import { pointsLedger } from '../company/points';
import { quickLinks } from '../company/quick-links';

/**
 * Feeds both the side menu and the aclMenuList of the access reply, which takes only the labels.
 * An entry added or removed here changes both together.
 */
const menuEntries = [
  { label: 'menuName.home', value: 'Home', cta: '/home/dashboard' },
  { label: 'menuName.appreciateList', value: 'Recognition', cta: '/home/appreciatelist' },
  { label: 'menuName.wishboard', value: 'Wishes', cta: '/home/wishboard' },
  { label: 'menuName.leaderboard', value: 'Leaderboard', cta: '/home/leaderboard' },
  { label: 'menuName.orgchart', value: 'Employee Directory', cta: '/home/orgchart' },
  { label: 'menuName.rewardStore', value: 'Rewards', cta: '/home/redemption/catalog' },
  { label: 'menuName.newPerks', value: 'Benefits', cta: '/home/employee-benefits' },
];

export const operations: OperationTable = {
  'home_mobile.query.mobile_acl_access': () => ({
    data: createRecord(MobileAclAccessData, {
      mobileAclAccess: {
        awardAccess: true,
        wishboardAccess: true,
        leaderboardAccess: true,
        groupAccess: true,
        budgetAccess: true,
        rewardStoreAccess: true,
        orgChartAccess: true,
        perksAccess: true,
        videoUploadAccess: true,
        aclMenuList: menuEntries.map(({ label }) => label),
      },
    }),
  }),

  'home_mobile.query.app_start_up_data': (_, { company, user, mediaUrl, baseUrl }) => {
    const points = pointsLedger(company);
    // The cast tells the compiler that both entries exist; it checks nothing at run time. The
    // order matters: the current month comes first, then the one before.
    const [thisMonth, lastMonth] = monthStarts(company, 2) as [Date, Date];
    // Appears in the reply twice, as points and converted to pounds with two decimals.
    const earnedPoints = points.balance(user, 'earned');
    // Months count from 0, so the remainder by 3 is how far the quarter has advanced. August is 7,
    // 7 % 3 is 1, and 7 - 1 gives 6, the first of July.
    const quarter = new Date(
      thisMonth.getFullYear(),
      thisMonth.getMonth() - (thisMonth.getMonth() % 3),
    );
    // A negative month rolls back into the previous year: for a quarter starting in January, 0 - 3
    // gives October of last year.
    const lastQuarter = new Date(quarter.getFullYear(), quarter.getMonth() - 3);
    // Earlier periods end exactly where the current ones start, so no gap lies between them.
    const earnedBetween = (from: Date, until: Date) =>
      String(points.countEarnedPoints(user, from, until));
    // Taken once, so that the month and the quarter end at the same moment.
    const now = new Date();
    return {
      data: createRecord(AppStartUpResponseData, {
        getAppStartUpData: {
          success: 1,
          points: String(earnedPoints),
          expiringPoints: '0',
          pointsEquivalent: pointsToPounds(earnedPoints).toFixed(2),
          pointsValueCurrency: 'gbp',
          availableBalance: String(points.balance(user, 'toGive')),
          thisMonthRewarding: earnedBetween(thisMonth, now),
          lastMonthRewarding: earnedBetween(lastMonth, thisMonth),
          thisQuarterRewarding: earnedBetween(quarter, now),
          lastQuarterRewarding: earnedBetween(lastQuarter, quarter),
          quickLinks: quickLinks.slice(0, 4).map(
            ({ id, name, icon }) =>
              new QuickLinksData({
                title: name,
                image: mediaUrl(icon),
                cta: baseUrl(`handbook/${id}`),
              }),
          ),
        },
      }),
    };
  },

  'home_mobile.query.getSideMenuNewUi': () =>
    createReply(SideMenuResponse, {
      getSideMenu: {
        success: 1,
        sideMenu: menuEntries.map((entry) => new SideMenu(entry)),
      },
    }),
};
