/*
 * Handles a user's LinkedIn connection: reporting whether it exists, ending it and answering
 * requests to share a post. The connection is simply the presence of the user's id in the
 * company's collection of LinkedIn users, which all three handlers consult or change.
 */
import {
  LinkedinLogoutResponseData,
  LinkedinMessageResponseData,
  LinkedinResponseData,
} from '#/models/account/replies';
import { createReply } from '../api/create-reply';
import type { OperationTable } from '../api/operation';
import { runWithOutcome } from '../api/outcome';
import { getText } from '../api/variables';
import { linkedinUsers } from '../company/linkedin';
import { findReadablePost } from '../company/posts/posting';
import { RuleViolation } from '../company/rule-violation';

export const operations: OperationTable = {
  'integrations_sync_mobile.query.user_integration_auth_status': (_, context) => {
    const { company, user, mediaUrl } = context;
    // Success 0 in this reply means that the user is not connected, not that the request failed.
    // The profile data is then left out.
    const isConnected = linkedinUsers(company).has(user.id);
    const { fullName: name, picture } = user;
    return createReply(LinkedinResponseData, {
      userIntegrationAuthStatus: {
        success: isConnected ? 1 : 0,
        message: isConnected ? 'Connected' : 'Not connected',
        authData: isConnected
          ? { id: String(user.id), name, profilePicture: mediaUrl(picture) }
          : undefined,
      },
    });
  },

  'integrations_sync_mobile.query.user_integration_auth_disable': (_, { company, user }) => {
    // The result of the deletion is not checked, so a user without a connection also gets success
    // 1.
    linkedinUsers(company).delete(user.id);
    const userIntegrationAuthDisable = { success: 1, message: 'Disconnected' };
    return createReply(LinkedinLogoutResponseData, { userIntegrationAuthDisable });
  },

  'integrations_sync_mobile.mutation.user_integration_post_on_social': (
    variables,
    { company, user },
  ) => {
    const postId = getText(variables, 'feed_id');
    const result = runWithOutcome('Shared', () => {
      // The connection is checked before the post, so someone who fails both checks is asked to
      // connect first.
      if (!linkedinUsers(company).has(user.id)) throw new RuleViolation('Please connect first.');
      // The lookup depends on the user as well as the id, so a post that exists but is not
      // readable for this user gives the same message as a deleted one.
      if (!findReadablePost(company, user, postId)) throw new RuleViolation('This post is gone.');
    });
    return createReply(LinkedinMessageResponseData, { userIntegrationPostOnSocial: result });
  },
};
