/*
 * Draws a closed padlock. The shackle reaches down to y=60 and the body, painted later, starts at
 * y=58, which avoids a gap.
 */
import art from './art.module.css';
import { Illustration } from './Illustration';

export function Padlock() {
  return (
    <Illustration>
      <path className={art.line} d="M62 60V46a18 18 0 0 1 36 0v14" />
      <rect className={art.sun} x="50" y="58" width="60" height="46" rx="10" />
      <circle className={art.paper} cx="80" cy="77" r="5.5" />
      <path className={art.line} d="M80 83v8" />
    </Illustration>
  );
}
