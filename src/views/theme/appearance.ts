import { readableOn, textColorOn } from './contrast';

/** Follows the system unless somebody has chosen. */
export function setAppearance(choice: 'system' | 'light' | 'dark'): void {
  const { classList } = document.documentElement;
  classList.toggle('light', choice === 'light');
  classList.toggle('dark', choice === 'dark');
}

/**
 * Lets a company bring its own colour for everything that can be pressed. Text in that colour is
 * deepened, or on dark pages lightened, until it can be read. Anything but "#RRGGBB" restores ours.
 */
export function setCompanyColor(color: string | undefined): void {
  const text = color && textColorOn(color);
  const values: Record<string, string | undefined> = text
    ? {
        '--company-accent': color,
        '--on-company-accent': text,
        '--company-text': readableOn('#f6f7f9', color, '#000000'),
        '--company-accent-dark': readableOn('#2e2e33', color, '#ffffff'),
      }
    : {};
  const { style } = document.documentElement;
  for (const name of [
    '--company-accent',
    '--on-company-accent',
    '--company-text',
    '--company-accent-dark',
  ]) {
    style.setProperty(name, values[name] ?? '');
  }
}
