/** Applies the color scheme of the system, unless the user has selected another. */
export function setColorScheme(choice: 'system' | 'light' | 'dark'): void {
  const { classList } = document.documentElement;
  classList.toggle('light', choice === 'light');
  classList.toggle('dark', choice === 'dark');
}
