import { boolean } from '#/core/records/fields';

export const accountRoutes = {
  login: { softLoggedOut: boolean().optional() },
  loginWithPassword: {},
  accountSettingPage: {},
};
