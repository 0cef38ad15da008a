/*
 * Shows a paged list of numbered rows that a simulated backend serves in pages. Each button
 * replaces the pagination helper in state, which makes the effect open the new one and the list
 * start again with the chosen ending.
 */
import { IonButton } from '@ionic/react';
import { useEffect, useState } from 'react';
import { PaginationHelper } from '#/core/paging/paginationHelper';
import { PersonPlaceholder } from '#/views/art/PersonPlaceholder';
import { AppPagedListView } from '#/views/list/AppPagedListView';
import { LoadingPlaceholderList } from '#/views/loading/LoadingPlaceholderList';
import { GallerySection } from './GallerySection';
import styles from './GallerySection.module.css';

const ROW_COUNT = 5000;
const PAGE_SIZE = 250;

/**
 * Says how loading goes: 'empty' yields no rows, 'broken' fails the first request, and 'broken
 * later' fails the first request for offset 250, the second page.
 */
type ListEnding = 'full' | 'empty' | 'broken' | 'broken later';

/** Simulates a slow backend, which can fail once. */
function createRows(ending: ListEnding) {
  // Belongs to one helper, so pressing a button again brings the failure back.
  let failures = 0;
  return new PaginationHelper<number>(async ({ offset }) => {
    await new Promise((resolve) => setTimeout(resolve, 300));
    const fails = ending === 'broken' || (ending === 'broken later' && offset === PAGE_SIZE);
    // The counter rises only for requests that should fail. The first one throws and a retry of
    // the same page succeeds.
    if (fails && failures++ < 1) throw new Error('This page failed on purpose');
    // At offset 4750 this gives the last 250 rows, at 5000 it gives 0, which leaves the page
    // empty.
    const count = ending === 'empty' ? 0 : Math.min(PAGE_SIZE, ROW_COUNT - offset);
    return Array.from({ length: count }, (_, index) => offset + index);
  });
}

/**
 * Rows differ in height because the sentence is repeated `(row * 7) % 5` times: 0, 2, 4, 1 and 3
 * times for rows 0 to 4, then the same again.
 */
function Row({ row }: { readonly row: number }) {
  return (
    <div style={{ display: 'flex', gap: 12, padding: 12 }} data-row={row}>
      <div style={{ width: 40, flex: 'none' }}>
        <PersonPlaceholder />
      </div>
      <p>
        Row {row}. {'It is as high as what it has to say. '.repeat((row * 7) % 5)}
      </p>
    </div>
  );
}

export function ListSection() {
  const [rows, setRows] = useState(() => createRows('full'));
  // `void` keeps the promise from being returned to React, which expects an effect to return a
  // cleanup function or nothing.
  useEffect(() => void rows.open(), [rows]);
  return (
    <GallerySection name="AppPagedListView">
      {(['full', 'empty', 'broken', 'broken later'] as const).map((ending) => (
        <IonButton key={ending} fill="outline" onClick={() => setRows(createRows(ending))}>
          {ending}
        </IonButton>
      ))}
      <div className={styles.wide}>
        <AppPagedListView
          pagination={rows}
          separator={<hr style={{ margin: 0, background: 'var(--hairline)' }} />}
          loading={<LoadingPlaceholderList tile="avatarAndTwoThinBars" count={5} />}
        >
          {(row) => <Row row={row} />}
        </AppPagedListView>
      </div>
    </GallerySection>
  );
}
