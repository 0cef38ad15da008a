/*
 * Draws a receipt with a star seal. Six steps of 8 units form the jagged lower edge, leading back
 * from x=100 to 52.
 */
import art from './art.module.css';
import { Illustration } from './Illustration';

export function Receipt() {
  return (
    <Illustration>
      <path className={art.paper} d="M52 24h48v78l-8-6-8 6-8-6-8 6-8-6-8 6V24Z" />
      <path className={art.faint} d="M62 40h28M62 52h28M62 64h16" />
      <circle className={art.sun} cx="104" cy="82" r="17" />
      <path
        className={art.paper}
        d="m104 72 3 6.2 7 1-5 4.8 1.2 6.8-6.2-3.2-6.2 3.2 1.2-6.8-5-4.8 7-1 3-6.2Z"
      />
    </Illustration>
  );
}
