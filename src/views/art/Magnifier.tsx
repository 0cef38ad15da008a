/*
 * Draws a magnifier with a face in its lens, made of two eyes and a straight mouth.
 * SearchAnimation reuses this drawing.
 */
import art from './art.module.css';
import { Illustration } from './Illustration';

export function Magnifier() {
  return (
    <Illustration>
      <path className={art.coral} d="m97 84 6-6 21 21a4.2 4.2 0 0 1-6 6L97 84Z" />
      <circle className={art.paper} cx="76" cy="58" r="31" />
      <path className={art.line} d="M66 53v3M86 53v3M71 69h10" />
      <path className={art.faint} d="M55 50c2-7 6-11 12-13" />
    </Illustration>
  );
}
