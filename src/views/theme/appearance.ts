/** Follows the system unless somebody has chosen. */
export function setAppearance(choice: 'system' | 'light' | 'dark'): void {
  const { classList } = document.documentElement;
  classList.toggle('light', choice === 'light');
  classList.toggle('dark', choice === 'dark');
}
