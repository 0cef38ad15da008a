export const accountRoutes = {
  login: {},
  loginWithPassword: {},
  accountSettingPage: {},
};
