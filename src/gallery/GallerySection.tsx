/*
 * Frames one group of examples in the gallery: a heading above its children, with the name
 * repeated in `data-section`.
 */
import type { ReactNode } from 'react';
import styles from './GallerySection.module.css';

export function GallerySection({
  name,
  children,
}: {
  readonly name: string;
  readonly children: ReactNode;
}) {
  return (
    <section className={styles.section} data-section={name}>
      <h2 className={styles.name}>{name}</h2>
      <div className={styles.views}>{children}</div>
    </section>
  );
}
