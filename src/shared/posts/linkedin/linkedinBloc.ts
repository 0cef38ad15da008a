import { joinAddress } from '#/core/addresses/address';
import { PUBLIC_SITE } from '#/core/config/environment';
import type { AppException } from '#/core/failures/appException';
import { run } from '#/core/operations/run';
import { held, nested, text, truth } from '#/core/records/fields';
import { record } from '#/core/records/record';
import { BaseFeatureBloc } from '#/core/state/baseFeatureBloc';
import {
  disableLinkedinAuth,
  fetchLinkedinAuthStatus,
  postOnLinkedin,
} from '#/models/account/operations';
import { UserIntegrationAuthStatusEntity } from '#/models/account/records';

export class LinkedinState extends record('LinkedinState', {
  /** The user's account there, if the service may write for it. */
  linkedinAuth: nested(UserIntegrationAuthStatusEntity),
  isLoading: truth().or(true),
  loadFailure: held<AppException>(),
}) {}

export class LinkedinAccountChecked extends record('LinkedinAccountChecked', {}) {}
export class FeedPostLinkedinShareMessage extends record('FeedPostLinkedinShareMessage', {
  feedId: text(),
  userMessage: text(),
}) {}
export class FeedPostLinkedinLogout extends record('FeedPostLinkedinLogout', {}) {}

/** Announced once the post is there. */
export class SharedOnLinkedin extends record('SharedOnLinkedin', {}) {}
/** Announced once the service no longer writes for the account. */
export class LinkedinDisconnected extends record('LinkedinDisconnected', {}) {}

/** The user's account on LinkedIn: whether it is connected, and what is posted there. */
export class LinkedinBloc extends BaseFeatureBloc<
  LinkedinState,
  LinkedinAccountChecked | FeedPostLinkedinShareMessage | FeedPostLinkedinLogout
> {
  constructor() {
    super(new LinkedinState());
    this.on(LinkedinAccountChecked, () =>
      this.load(async () => ({ linkedinAuth: await run(fetchLinkedinAuthStatus) }), {
        busy: 'isLoading',
        newest: 'account',
      }),
    );
    this.on(FeedPostLinkedinShareMessage, (event) => this.runGuarded(() => this.#share(event)));
    this.on(FeedPostLinkedinLogout, () => this.runGuarded(() => this.#disconnect()));
  }

  async #share({ feedId, userMessage }: FeedPostLinkedinShareMessage): Promise<void> {
    const address = joinAddress(new URL(PUBLIC_SITE), '/tavrin/linkedin-shared-post').href;
    const post = { postId: feedId, message: userMessage, address };
    await run(postOnLinkedin, post);
    this.announce(new SharedOnLinkedin());
  }

  async #disconnect(): Promise<void> {
    await run(disableLinkedinAuth);
    this.announce(new LinkedinDisconnected());
  }
}
