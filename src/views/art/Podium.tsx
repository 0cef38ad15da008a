/*
 * Draws a podium below a star. The steps for first, second and third place start at y=62, 78 and
 * 86 and stand on one line at y=104.
 */
import art from './art.module.css';
import { Illustration } from './Illustration';

export function Podium() {
  return (
    <Illustration>
      <path
        className={art.sun}
        d="m80 22 4.7 9.6 10.5 1.5-7.6 7.4 1.8 10.5-9.4-5-9.4 5 1.8-10.5-7.6-7.4 10.5-1.5L80 22Z"
      />
      <path className={art.paper} d="M38 78h28v26H38zM94 86h28v18H94z" />
      <path className={art.blue} d="M66 62h28v42H66z" />
      <path className={art.line} d="m77 76 4-3v14" />
      <path className={art.line} d="M30 104h100" />
    </Illustration>
  );
}
