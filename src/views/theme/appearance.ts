import { readableOn, rgbOf, textColorOn } from './contrast';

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
export function setCompanyColor(color = ''): void {
  const parts = rgbOf(color);
  const values = {
    '--company-accent': color,
    '--on-company-accent': textColorOn(color),
    '--company-text': readableOn('#f6f7f9', color, '#000000'),
    '--company-accent-dark': readableOn('#2e2e33', color, '#ffffff'),
    '--ion-color-primary-rgb': parts?.join(', '),
  };
  const { style } = document.documentElement;
  for (const [name, value] of Object.entries(values)) {
    style.setProperty(name, (parts && value) ?? '');
  }
}
