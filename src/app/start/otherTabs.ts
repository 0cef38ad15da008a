/** Somebody has signed in or out in another tab of this browser: here the app starts anew as they are. */
export function followOtherTabs(): void {
  addEventListener('storage', ({ key }) => {
    if (key?.endsWith('.isLoggedIn')) location.reload();
  });
}
