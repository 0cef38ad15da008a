import { Outcome } from '#/core/operations/outcome';
import {
  AuthData,
  LinkedinLogoutResponseData,
  LinkedinMessageResponseData,
  LinkedinResponseData,
  UserIntegrationAuthStatus,
} from '#/models/account/replies';
import type { Operations } from '../api/operation';
import { outcomeOf } from '../api/outcome';
import { textIn } from '../api/variables';
import { linkedin } from '../company/linkedin';
import { NotPossible } from '../company/not-possible';
import { readablePost } from '../company/posts/posting';

export const operations: Operations = {
  'integrations_sync_mobile.query.user_integration_auth_status': (_, context) => {
    const { company, user, media } = context;
    const isConnected = linkedin(company).has(user.id);
    const { fullName: name, picture } = user;
    return LinkedinResponseData.of({
      userIntegrationAuthStatus: new UserIntegrationAuthStatus({
        success: isConnected ? 1 : 0,
        message: isConnected ? 'Connected' : 'Not connected',
        authData: isConnected
          ? new AuthData({ id: String(user.id), name, profilePicture: media(picture) })
          : undefined,
      }),
    });
  },

  'integrations_sync_mobile.query.user_integration_auth_disable': (_, { company, user }) => {
    linkedin(company).delete(user.id);
    const answer = new Outcome({ success: 1, message: 'Disconnected' });
    return LinkedinLogoutResponseData.of({ userIntegrationAuthDisable: answer });
  },

  'integrations_sync_mobile.mutation.user_integration_post_on_social': (
    variables,
    { company, user },
  ) => {
    const postId = textIn(variables, 'feed_id');
    const result = outcomeOf('Shared', () => {
      if (!linkedin(company).has(user.id)) throw new NotPossible('Please connect first.');
      if (!readablePost(company, user, postId)) throw new NotPossible('This post is gone.');
    });
    const userIntegrationPostOnSocial = new Outcome(result);
    return LinkedinMessageResponseData.of({ userIntegrationPostOnSocial });
  },
};
