/*
 * Wraps `AppPagedListView` with the row height, gap and placeholders that the recognition lists
 * share.
 */
import type { ComponentProps } from 'react';
import { useScrollToTopOnMount } from '#/views/frame/useScrollToTopOnMount';
import { AppPagedListView } from '#/views/list/AppPagedListView';
import { LoadingPlaceholderList } from '#/views/loading/LoadingPlaceholderList';
import styles from './CardList.module.css';

/**
 * Callers can't set the shared layout, because the type leaves those props out.
 */
type CardListProps<T> = Pick<
  ComponentProps<typeof AppPagedListView<T>>,
  'pagination' | 'empty' | 'children'
>;

/** A list of cards. Switching to another list scrolls to the top. */
export function CardList<T>(list: CardListProps<T>) {
  // Runs on mount, so new items in the same list keep the scroll position.
  useScrollToTopOnMount();
  return (
    <div className={styles.list}>
      <AppPagedListView
        {...list}
        rowHeight={180}
        separator={<div className={styles.gap} />}
        loading={<LoadingPlaceholderList tile="avatarAndTwoBars" count={8} />}
      />
    </div>
  );
}
