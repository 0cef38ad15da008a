/*
 * Draws two people side by side. The right one is smaller and painted first, so it seems to stand
 * behind the other.
 */
import art from './art.module.css';
import { Illustration } from './Illustration';

export function Teammates() {
  return (
    <Illustration>
      <circle className={art.blue} cx="108" cy="52" r="11" />
      <path className={art.blue} d="M86 96c0-16 8-25 22-25s22 9 22 25H86Z" />
      <circle className={art.sun} cx="66" cy="42" r="14" />
      <path className={art.coral} d="M38 100c0-20 10-32 28-32s28 12 28 32H38Z" />
    </Illustration>
  );
}
