import { createContext, type ReactNode, type RefObject, useRef } from 'react';

/** The box whose width and place the sweeping band follows. */
export const ShimmerArea = createContext<RefObject<HTMLElement | null> | undefined>(undefined);

/**
 * Stands in the body of a page, so that one band sweeps over all its placeholders together. What it holds
 * lies in the body itself, and can be as high as that.
 */
export function ShimmerHost({ children }: { readonly children: ReactNode }) {
  const area = useRef<HTMLDivElement>(null);
  return (
    <ShimmerArea value={area}>
      <div ref={area} />
      {children}
    </ShimmerArea>
  );
}
