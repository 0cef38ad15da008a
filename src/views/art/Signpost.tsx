/*
 * Draws a post with two signs, the upper pointing right and the lower left. The post ends on the
 * ground line at y=106.
 */
import art from './art.module.css';
import { Illustration } from './Illustration';

export function Signpost() {
  return (
    <Illustration>
      <path className={art.paper} d="M76 24h8v82h-8z" />
      <path className={art.coral} d="M50 34h52l12 10-12 10H50z" />
      <path className={art.blue} d="M110 62H60L48 72l12 10h50z" />
      <path className={art.line} d="M44 106h72" />
    </Illustration>
  );
}
