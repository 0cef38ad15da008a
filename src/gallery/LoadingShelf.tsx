/*
 * Puts the placeholder of each tile shape on one shelf and the views for lists without content on
 * another, which ends with the notes about pages and rights. The names in the two arrays drive the
 * output and no state is held.
 */
import { LoadingPlaceholderList } from '#/views/loading/LoadingPlaceholderList';
import { NoResultView } from '#/views/loading/NoResultView';
import { NoPageAccessView } from '#/views/small/NoPageAccessView';
import { NoRightNote } from '#/views/small/NoRightNote';
import { Shelf } from './Shelf';
import styles from './Shelf.module.css';

/**
 * The order here is the order on the shelf. The names double as React keys and must therefore stay
 * unique.
 */
const TILES = [
  'bars',
  'avatarAndThreeBars',
  'avatarAndTwoBars',
  'avatarAndTwoThinBars',
  'avatarAndLine',
  'block',
] as const;

const LISTS = [
  'awards',
  'coreValues',
  'budgetRequests',
  'pointsSharing',
  'posts',
  'leaderboard',
  'inbox',
] as const;

/**
 * The fragment returns two sibling shelves without a wrapping element, so the parent lays them out
 * directly.
 */
export function LoadingShelf() {
  return (
    <>
      <Shelf name="Loading placeholders">
        {TILES.map((tile) => (
          <div key={tile} className={styles.wide}>
            <LoadingPlaceholderList tile={tile} count={1} />
          </div>
        ))}
      </Shelf>
      <Shelf name="Nothing to show">
        {LISTS.map((list) => (
          <div key={list} className={styles.wide}>
            <NoResultView list={list} />
          </div>
        ))}
        <div className={styles.wide}>
          <NoPageAccessView />
        </div>
        <div className={styles.wide}>
          <NoRightNote />
        </div>
      </Shelf>
    </>
  );
}
