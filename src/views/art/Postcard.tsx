/*
 * Draws a postcard with a heart in front of a tilted one. The rotation center (85, 51) is the
 * middle of the blue card, 52 + 66/2 and 26 + 50/2, and must move with it.
 */
import art from './art.module.css';
import { Illustration } from './Illustration';

export function Postcard() {
  return (
    <Illustration>
      <rect
        className={art.blue}
        x="52"
        y="26"
        width="66"
        height="50"
        rx="8"
        transform="rotate(8 85 51)"
      />
      <rect className={art.paper} x="38" y="42" width="74" height="56" rx="8" />
      <circle className={art.sun} cx="54" cy="58" r="7" />
      <path className={art.faint} d="M68 55h30M68 63h18" />
      <path
        className={art.coral}
        d="M75 90c-8-5-11-8-11-12 0-6 8-7 11-2 3-5 11-4 11 2 0 4-3 7-11 12Z"
      />
    </Illustration>
  );
}
