/*
 * Draws a trophy with a star. The handles are painted first, so the cup hides the ends that reach
 * into it at x=60 and 100.
 */
import art from './art.module.css';
import { Illustration } from './Illustration';

export function Trophy() {
  return (
    <Illustration>
      <path className={art.line} d="M60 38H46c0 16 6 24 18 26M100 38h14c0 16-6 24-18 26" />
      <path className={art.sun} d="M58 28h44v22c0 14-9 24-22 24s-22-10-22-24V28Z" />
      <path className={art.paper} d="M76 74h8v14h-8zM62 88h36v14H62z" />
      <path className={art.coral} d="m80 38 3 6 7 1-5 5 1 7-6-3-6 3 1-7-5-5 7-1 3-6Z" />
    </Illustration>
  );
}
