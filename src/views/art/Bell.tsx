/*
 * Draws a bell. The clapper is a half circle that hangs from y=92, exactly where the rim of the
 * bell ends.
 */
import art from './art.module.css';
import { Illustration } from './Illustration';

export function Bell() {
  return (
    <Illustration>
      <path className={art.coral} d="M70 92a10 10 0 0 0 20 0" />
      <path
        className={art.sun}
        d="M80 26c16 0 26 12 26 28 0 20 5 26 10 30v8H44v-8c5-4 10-10 10-30 0-16 10-28 26-28Z"
      />
      <path className={art.line} d="M80 26v-6M64 54c0-9 4-15 11-17" />
    </Illustration>
  );
}
