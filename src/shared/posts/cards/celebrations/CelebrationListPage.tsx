import { text } from '#/messages/text';
import type { PageProps } from '#/navigation/pages/pageTable';
import { AppScaffold } from '#/views/frame/AppScaffold';
import { CelebrantListCard } from './CelebrantListCard';
import styles from './CelebrationListPage.module.css';
import { occasionOf } from './occasions';
import { openWishesPage } from './wishes';

/** Everybody whom one post celebrates. */
export function CelebrationListPage({ item: post }: PageProps<'celebrationListScreen'>) {
  const { postType, tags } = post;
  const title = `${text(occasionOf(postType).title)}(${tags.length})`;
  return (
    <AppScaffold background="canvas" title={title}>
      <ul className={styles.people}>
        {tags.map((person, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a person may be named without an id
          <li key={place}>
            <CelebrantListCard
              post={post}
              person={person}
              onWish={() => openWishesPage(post, person.userId)}
            />
          </li>
        ))}
      </ul>
    </AppScaffold>
  );
}
