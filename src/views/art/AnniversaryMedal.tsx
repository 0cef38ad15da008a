/*
 * Draws a medal with a star. SVG paints in document order, so the crossed ribbons come first and
 * the disc covers their lower ends at y=50.
 */
import art from './art.module.css';
import { Illustration } from './Illustration';

export function AnniversaryMedal() {
  return (
    <Illustration>
      <path className={art.blue} d="M60 20h16l14 30H72L60 20Z" />
      <path className={art.coral} d="M100 20H84L70 50h18l12-30Z" />
      <circle className={art.sun} cx="80" cy="76" r="30" />
      <circle className={art.paper} cx="80" cy="76" r="21" />
      <path
        className={art.sun}
        d="m80 62 4.4 8.8 9.7 1.4-7 6.8 1.6 9.6-8.7-4.5-8.7 4.5 1.6-9.6-7-6.8 9.7-1.400L80 62Z"
      />
    </Illustration>
  );
}
