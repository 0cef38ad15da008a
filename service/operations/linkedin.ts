import {
  LinkedinLogoutResponseData,
  LinkedinMessageResponseData,
  LinkedinResponseData,
} from '#/models/account/replies';
import { answer } from '../api/answer';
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
    return answer(LinkedinResponseData, {
      userIntegrationAuthStatus: {
        success: isConnected ? 1 : 0,
        message: isConnected ? 'Connected' : 'Not connected',
        authData: isConnected
          ? { id: String(user.id), name, profilePicture: media(picture) }
          : undefined,
      },
    });
  },

  'integrations_sync_mobile.query.user_integration_auth_disable': (_, { company, user }) => {
    linkedin(company).delete(user.id);
    const userIntegrationAuthDisable = { success: 1, message: 'Disconnected' };
    return answer(LinkedinLogoutResponseData, { userIntegrationAuthDisable });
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
    return answer(LinkedinMessageResponseData, { userIntegrationPostOnSocial: result });
  },
};
