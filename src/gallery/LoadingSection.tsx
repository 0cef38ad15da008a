/*
 * Lines up what a list can show instead of its rows: first one placeholder for each tile shape,
 * then the empty view of each kind of list, followed by the two views about missing access. Both
 * groups are made by mapping a constant array, so a new shape or list needs one more entry there.
 */
import { LoadingPlaceholderList } from '#/views/loading/LoadingPlaceholderList';
import { NoResultView } from '#/views/loading/NoResultView';
import { MissingPermissionNote } from '#/views/small/MissingPermissionNote';
import { NoPageAccessView } from '#/views/small/NoPageAccessView';
import { GallerySection } from './GallerySection';
import styles from './GallerySection.module.css';

/**
 * `as const` keeps the literal names, where a plain array would widen them to `string`. Each name
 * is also the React key, so it may appear once.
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

export function LoadingSection() {
  return (
    <>
      <GallerySection name="Loading placeholders">
        {TILES.map((tile) => (
          <div key={tile} className={styles.wide}>
            <LoadingPlaceholderList tile={tile} count={1} />
          </div>
        ))}
      </GallerySection>
      <GallerySection name="Empty lists and missing permissions">
        {LISTS.map((list) => (
          <div key={list} className={styles.wide}>
            <NoResultView list={list} />
          </div>
        ))}
        <div className={styles.wide}>
          <NoPageAccessView />
        </div>
        <div className={styles.wide}>
          <MissingPermissionNote />
        </div>
      </GallerySection>
    </>
  );
}
