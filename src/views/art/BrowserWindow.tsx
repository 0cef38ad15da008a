/*
 * Draws a browser window with a pointer. The buttons in the title bar are strokes of 0.1 units, so
 * their visible size comes from the stroke style.
 */
import art from './art.module.css';
import { Illustration } from './Illustration';

export function BrowserWindow() {
  return (
    <Illustration>
      <rect className={art.paper} x="38" y="32" width="84" height="66" rx="9" />
      <path className={art.sun} d="M47 32h66a9 9 0 0 1 9 9v8H38v-8a9 9 0 0 1 9-9Z" />
      <path className={art.line} d="M48 41h.1M57 41h.1M66 41h.1" />
      <path className={art.faint} d="M50 62h34M50 73h24M50 84h18" />
      <path className={art.blue} d="m94 66 30 12-13 5-5 13-12-30Z" />
    </Illustration>
  );
}
