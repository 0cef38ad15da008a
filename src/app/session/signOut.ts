import { apiClient } from '#/core/network/clients';
import { jsonObject } from '#/core/network/successReplies';
import { withUseCaseLog } from '#/core/operations/withUseCaseLog';
import { preferences } from '#/core/preferences/preferences';
import { ADFSResponseData } from '#/models/account/replies';

/** Tells the backend, and answers whether it agreed. What the app has stored is cleared by the caller. */
export const signOut = withUseCaseLog('LogoutUseCase', async () => {
  if (!preferences().get('isLoggedIn')) return true;
  const reply = await apiClient().request('/logout', jsonObject(ADFSResponseData), {
    isIdempotent: true,
  });
  return reply?.success === 1;
});
