import { text } from '#/messages/text';
import { AppRouteInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
import { faceOf, showProfile } from '#/shared/people/profile';
import type { PostCardProps } from '../callbacks';
import { CelebrantCard } from './CelebrantCard';
import styles from './CelebrantStrip.module.css';
import { openWishes } from './wishes';

/** From the sixth person on, only the first four stand on the card. */
const MOST = 5;
/** So few have a row each, which leaves the rest of the feed in sight. */
const FEW = 2;

/** The people of the day, side by side. */
export function CelebrantStrip({ post, callbacks }: Pick<PostCardProps, 'post' | 'callbacks'>) {
  const { tags } = post;
  const shown = tags.length > MOST ? tags.slice(0, MOST - 1) : tags;
  const isForFew = tags.length <= FEW;
  const openAll = () =>
    void appNavigator().push(AppRouteInfo.celebrationListScreen({ item: post }));
  return (
    <ul className={isForFew ? styles.rows : styles.strip}>
      {shown.map((person, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a person may be named without an id
        <li key={place}>
          <CelebrantCard
            post={post}
            person={person}
            isRow={isForFew}
            onOpen={() => showProfile(person.userId, faceOf(person))}
            onWish={() => openWishes(post, person.userId, callbacks.onOpenDetails)}
          />
        </li>
      ))}
      {shown.length < tags.length && (
        <li className={styles.more}>
          <bdi>
            + {tags.length - shown.length} {text('more')}
          </bdi>
          <button type="button" onClick={openAll}>
            {text('see_all')}
          </button>
        </li>
      )}
    </ul>
  );
}
