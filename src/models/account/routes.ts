import { truth } from '#/core/records/fields';

export const accountRoutes = {
  login: { softLoggedOut: truth().optional() },
  loginWithPassword: {},
  accountSettingPage: {},
};
