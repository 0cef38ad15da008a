/*
 * Draws a paper boat on waves. The second paper shape repeats the outline of the blue hull except
 * for a notch from x=68 to 92, where the blue stays visible.
 */
import art from './art.module.css';
import { Illustration } from './Illustration';

export function PaperBoat() {
  return (
    <Illustration>
      <circle className={art.sun} cx="112" cy="40" r="11" />
      <path className={art.paper} d="M80 34 54 76h52L80 34Z" />
      <path className={art.line} d="M80 34v42" />
      <path className={art.blue} d="M38 68h84l-16 24H54L38 68Z" />
      <path className={art.paper} d="M38 68h30l12 14 12-14h30l-16 24H54L38 68Z" />
      <path
        className={art.line}
        d="M30 96c7-5 13-5 20 0s13 5 20 0 13-5 20 0 13 5 20 0 13-5 20 0M48 108c6-4 11-4 17 0s11 4 17 0 11-4 17 0"
      />
    </Illustration>
  );
}
