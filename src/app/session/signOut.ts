import { apiClient } from '#/core/network/clients';
import { jsonObject } from '#/core/network/successReplies';
import { withUseCaseLog } from '#/core/operations/withUseCaseLog';
import { preferences } from '#/core/preferences/preferences';
import { ADFSResponseData } from '#/models/account/replies';

/** Ends the session at the backend. Returns whether it agreed. The caller deletes the stored data. */
export const signOut = withUseCaseLog('LogoutUseCase', async () => {
  if (!preferences().get('isLoggedIn')) return true;
  const reply = await apiClient().request('/logout', jsonObject(ADFSResponseData), {
    isIdempotent: true,
  });
  return reply?.success === 1;
});
