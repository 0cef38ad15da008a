/*
 * Stacks the typography, touch and color sections in this order, without a wrapping element.
 */
import { ColorSection } from './ColorSection';
import { TouchSection } from './TouchSection';
import { TypographySection } from './TypographySection';

export function BasicsSection() {
  return (
    <>
      <TypographySection />
      <TouchSection />
      <ColorSection />
    </>
  );
}
