/*
 * Draws a steaming cup with a tick on it. The handle is painted before the cup, which hides the
 * open ends at x=108 and x=106.
 */
import art from './art.module.css';
import { Illustration } from './Illustration';

export function CoffeeCup() {
  return (
    <Illustration>
      <path className={art.line} d="M66 44c-5-6 5-9 0-16M82 44c-5-6 5-9 0-16M98 44c-5-6 5-9 0-16" />
      <path className={art.paper} d="M108 60h8c7 0 12 5 12 11s-5 11-12 11h-10" />
      <path className={art.coral} d="M50 54h62v22c0 14-10 24-24 24H74c-14 0-24-10-24-24V54Z" />
      <path className={art.line} d="m71 74 7 7 13-14" />
      <path className={art.line} d="M42 108h78" />
    </Illustration>
  );
}
