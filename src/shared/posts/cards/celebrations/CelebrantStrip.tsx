import { text } from '#/messages/text';
import { AppRouteInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
import { openProfile, toPersonPreview } from '#/shared/people/openProfile';
import type { PostCardProps } from '../callbacks';
import { CelebrantCard } from './CelebrantCard';
import styles from './CelebrantStrip.module.css';
import { openWishes } from './wishes';

/** The number of visible people. If there are more, the last card links to the full list. */
const MAX_VISIBLE_PEOPLE = 5;
/** Up to this number, people are shown in rows, which need less height. */
const MAX_PEOPLE_AS_ROWS = 2;

export function CelebrantStrip({ post, callbacks }: Pick<PostCardProps, 'post' | 'callbacks'>) {
  const { tags } = post;
  const visiblePeople =
    tags.length > MAX_VISIBLE_PEOPLE ? tags.slice(0, MAX_VISIBLE_PEOPLE - 1) : tags;
  const hasRows = tags.length <= MAX_PEOPLE_AS_ROWS;
  const openAll = () =>
    void appNavigator().push(AppRouteInfo.celebrationListScreen({ item: post }));
  return (
    <ul className={hasRows ? styles.rows : styles.strip}>
      {visiblePeople.map((person, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: some people have no id
        <li key={index}>
          <CelebrantCard
            post={post}
            person={person}
            isHorizontal={hasRows}
            onOpen={() => openProfile(person.userId, toPersonPreview(person))}
            onWish={() => openWishes(post, person.userId, callbacks.onOpenDetails)}
          />
        </li>
      ))}
      {visiblePeople.length < tags.length && (
        <li className={styles.more}>
          <bdi>
            + {tags.length - visiblePeople.length} {text('more')}
          </bdi>
          <button type="button" onClick={openAll}>
            {text('see_all')}
          </button>
        </li>
      )}
    </ul>
  );
}
