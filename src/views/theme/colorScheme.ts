/** Follows the system unless the user has chosen light or dark. */
export function setColorScheme(choice: 'system' | 'light' | 'dark'): void {
  const { classList } = document.documentElement;
  classList.toggle('light', choice === 'light');
  classList.toggle('dark', choice === 'dark');
}
