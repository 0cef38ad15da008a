/*
 * Fetches the real rights from the backend and merges the changes over them, so that rights not
 * named keep their values.
 */
import type { Page } from '@playwright/test';

/** Overrides the user's access rights: `{ groupAccess: false }`. */
export const setAccessRights = (page: Page, changes: object) =>
  page.route(/mobile_acl_access/, async (route) => {
    const response = await route.fetch();
    const { data } = await response.json();
    const mobileAclAccess = { ...data.mobileAclAccess, ...changes };
    await route.fulfill({ response, json: { data: { mobileAclAccess } } });
  });
