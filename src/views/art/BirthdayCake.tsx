/*
 * Draws a cake with one lit candle. The wavy edge of the coral layer consists of four curves of 17
 * units, which together span the cake from x=46 to 114.
 */
import art from './art.module.css';
import { Illustration } from './Illustration';

export function BirthdayCake() {
  return (
    <Illustration>
      <path className={art.sun} d="M80 18c5 5 6 8 6 10a6 6 0 0 1-12 0c0-2 1-5 6-10Z" />
      <path className={art.blue} d="M77 36h6v18h-6z" />
      <path className={art.paper} d="M52 54h56a6 6 0 0 1 6 6v18H46V60a6 6 0 0 1 6-6Z" />
      <path
        className={art.coral}
        d="M46 66c6 8 11 8 17 0 6 8 11 8 17 0 6 8 11 8 17 0 6 8 11 8 17 0v36H46V66Z"
      />
      <path className={art.line} d="M36 102h88" />
    </Illustration>
  );
}
