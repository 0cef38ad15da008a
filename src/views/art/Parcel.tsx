/*
 * Draws a gift box with a bow. Both ribbon pieces span x=72 to 88, centered below the bow at x=80,
 * so they must move together.
 */
import art from './art.module.css';
import { Illustration } from './Illustration';

export function Parcel() {
  return (
    <Illustration>
      <path className={art.paper} d="M46 60h68v44H46z" />
      <path className={art.coral} d="M72 60h16v44H72z" />
      <path className={art.blue} d="M40 46h80v14H40z" />
      <path className={art.coral} d="M72 46h16v14H72z" />
      <path
        className={art.sun}
        d="M80 46c-6-20-32-20-28-7 2 6 16 7 28 7Zm0 0c6-20 32-20 28-7-2 6-16 7-28 7Z"
      />
    </Illustration>
  );
}
