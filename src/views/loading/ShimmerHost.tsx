import { createContext, type ReactNode, type RefObject, useRef } from 'react';
import styles from './Shimmer.module.css';

/** The box whose size and place the sweeping band follows. */
export const ShimmerArea = createContext<RefObject<HTMLElement | null> | undefined>(undefined);

/** Surrounds the body of a page, so that one band sweeps over all its placeholders together. */
export function ShimmerHost({ children }: { readonly children: ReactNode }) {
  const area = useRef<HTMLDivElement>(null);
  return (
    <ShimmerArea value={area}>
      <div ref={area} className={styles.host}>
        {children}
      </div>
    </ShimmerArea>
  );
}
