import { parseAddress } from '#/core/addresses/address';
import type { AppException } from '#/core/failures/appException';
import { run } from '#/core/operations/run';
import { held, text, truth } from '#/core/records/fields';
import { record } from '#/core/records/record';
import { BaseFeatureBloc } from '#/core/state/baseFeatureBloc';
import { fetchStoreLandingPage } from '#/models/account/operations';

class BenefitsState extends record('BenefitsState', {
  /** From the start: the page asks for the store as soon as it opens. */
  isLoading: truth().or(true),
  /** The address alone signs the user in to the store. */
  landingPage: text().secret(),
  loadFailure: held<AppException>(),
}) {}

export class OnBenefitsInitEvent extends record('OnBenefitsInitEvent', {
  isCouponsAndDeals: truth(),
}) {}

/** Finds the way into the rewards store, which is a website of its own. */
export class BenefitsBloc extends BaseFeatureBloc<BenefitsState, OnBenefitsInitEvent> {
  constructor() {
    super(new BenefitsState());
    this.on(OnBenefitsInitEvent, ({ isCouponsAndDeals }) =>
      this.load(
        async () => {
          const { landingPage } = await run(fetchStoreLandingPage);
          return { landingPage: isCouponsAndDeals ? withAllDeals(landingPage) : landingPage };
        },
        { busy: 'isLoading', newest: 'landingPage' },
      ),
    );
  }
}

/** The store opens with all its products, unless the address already says where to begin. */
function withAllDeals(landingPage: string): string {
  const address = parseAddress(landingPage);
  if (!address) return '';
  if (!address.searchParams.has('redirect_url')) {
    address.searchParams.append('redirect_url', 'collections/all');
  }
  return address.href;
}
