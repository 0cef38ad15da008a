import { ColourShelf } from './ColourShelf';
import { TouchShelf } from './TouchShelf';
import { TypeShelf } from './TypeShelf';

/** What every screen is made of. Begin here. */
export function BasicsShelf() {
  return (
    <>
      <TypeShelf />
      <TouchShelf />
      <ColourShelf />
    </>
  );
}
