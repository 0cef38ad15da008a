import { ColorSection } from './ColorSection';
import { TouchSection } from './TouchSection';
import { TypographySection } from './TypographySection';

/** What every screen is made of. Begin here. */
export function BasicsSection() {
  return (
    <>
      <TypographySection />
      <TouchSection />
      <ColorSection />
    </>
  );
}
