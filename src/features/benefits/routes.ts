import { lazyView, pages } from '#/navigation/pages/pageTable';

export const benefitPages = pages({
  benefitsPage: {
    name: 'BenefitsRoute',
    path: {
      superSaver: { isCouponsAndDeals: false },
      couponsDeals: { isCouponsAndDeals: true },
    },
    page: lazyView(() => import('./BenefitsPage'), 'BenefitsPage'),
  },
});
