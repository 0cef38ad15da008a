/*
 * Draws a name badge on a lanyard. The coral header repeats the upper outline of the card, with
 * corners of radius 8 between x=40 and 120, so both paths must change together.
 */
import art from './art.module.css';
import { Illustration } from './Illustration';

export function NameBadge() {
  return (
    <Illustration>
      <path
        className={art.paper}
        d="M40 100V52a8 8 0 0 1 8-8h64a8 8 0 0 1 8 8v48a8 8 0 0 1-8 8H48a8 8 0 0 1-8-8Z"
      />
      <path className={art.coral} d="M40 66V52a8 8 0 0 1 8-8h64a8 8 0 0 1 8 8v14H40Z" />
      <path className={art.line} d="M62 14 78 44M98 14 82 44M72 55h16" />
      <circle className={art.blue} cx="62" cy="82" r="7" />
      <path className={art.blue} d="M50 100c1-8 6-11 12-11s11 3 12 11" />
      <path className={art.faint} d="M84 82h24M84 92h16" />
    </Illustration>
  );
}
