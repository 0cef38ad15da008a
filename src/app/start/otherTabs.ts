/** After a sign-in or sign-out in another tab of this browser, the app starts anew here too. */
export function followOtherTabs(): void {
  addEventListener('storage', ({ key }) => {
    if (key?.endsWith('.isLoggedIn')) location.reload();
  });
}
