/**
 * After a sign-in or sign-out in another tab of this browser, the app starts anew here too. The browser
 * names no key when it has cleared all that it keeps of the site.
 */
export function followOtherTabs(): void {
  addEventListener('storage', ({ key, newValue }) => {
    if (key !== null && !key.endsWith('.isLoggedIn')) return;
    if (newValue === 'true') location.reload();
    // The open page is not for the next user.
    else location.replace('/');
  });
}
