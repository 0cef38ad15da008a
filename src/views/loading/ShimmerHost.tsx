import { createContext, type ReactNode, type RefObject, useRef } from 'react';

/** The element that determines the width and position of the shimmer animation. */
export const ShimmerArea = createContext<RefObject<HTMLElement | null> | undefined>(undefined);

/**
 * Lets all placeholders of a page share one shimmer animation. It doesn't wrap its children, so
 * that they can use the full height of the page.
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
