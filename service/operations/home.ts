import {
  AppStartUpResponseData,
  MobileAclAccessData,
  QuickLinksData,
  SideMenu,
  SideMenuResponse,
} from '#/models/home/replies';
import { answer, fill } from '../api/answer';
import type { Operations } from '../api/operation';
import { monthStarts } from '../company/months';
import { inPounds } from '../company/orders/vouchers';
import { ledger } from '../company/points';
import { quickLinks } from '../company/quick-links';

const menu = [
  { label: 'menuName.home', value: 'Home', cta: '/home/dashboard' },
  { label: 'menuName.appreciateList', value: 'Recognition', cta: '/home/appreciatelist' },
  { label: 'menuName.wishboard', value: 'Wishes', cta: '/home/wishboard' },
  { label: 'menuName.leaderboard', value: 'Leaderboard', cta: '/home/leaderboard' },
  { label: 'menuName.orgchart', value: 'Employee Directory', cta: '/home/orgchart' },
  { label: 'menuName.rewardStore', value: 'Rewards', cta: '/home/redemption/catalog' },
  { label: 'menuName.newPerks', value: 'Benefits', cta: '/home/employee-benefits' },
];

export const operations: Operations = {
  'home_mobile.query.mobile_acl_access': () => ({
    data: fill(MobileAclAccessData, {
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
        aclMenuList: menu.map(({ label }) => label),
      },
    }),
  }),

  'home_mobile.query.app_start_up_data': (_, { company, user, media, address }) => {
    const points = ledger(company);
    const [thisMonth, lastMonth] = monthStarts(company, 2) as [Date, Date];
    const earned = points.balance(user, 'earned');
    const quarter = new Date(
      thisMonth.getFullYear(),
      thisMonth.getMonth() - (thisMonth.getMonth() % 3),
    );
    const lastQuarter = new Date(quarter.getFullYear(), quarter.getMonth() - 3);
    const earnedBetween = (from: Date, until: Date) => String(points.earned(user, from, until));
    const now = new Date();
    return {
      data: fill(AppStartUpResponseData, {
        getAppStartUpData: {
          success: 1,
          points: String(earned),
          expiringPoints: '0',
          pointsEquivalent: inPounds(earned).toFixed(2),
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
                image: media(icon),
                cta: address(`handbook/${id}`),
              }),
          ),
        },
      }),
    };
  },

  'home_mobile.query.getSideMenuNewUi': () =>
    answer(SideMenuResponse, {
      getSideMenu: {
        success: 1,
        sideMenu: menu.map((entry) => new SideMenu(entry)),
      },
    }),
};
