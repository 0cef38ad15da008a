import { type ComponentProps, use, useEffect } from 'react';
import { ScrollElement } from '#/views/frame/ScrollElement';
import { AppPagedListView } from '#/views/list/AppPagedListView';
import { LoadingPlaceholderList } from '#/views/loading/LoadingPlaceholderList';
import styles from './CardList.module.css';

type CardListProps<T> = Pick<
  ComponentProps<typeof AppPagedListView<T>>,
  'pagination' | 'keyOf' | 'empty' | 'children'
>;

/** Cards one below the other. Each list is read from the top on, whatever stood there before. */
export function CardList<T>(list: CardListProps<T>) {
  const scroller = use(ScrollElement);
  useEffect(() => void scroller?.scrollTo(0, 0), [scroller]);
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
