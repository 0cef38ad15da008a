/*
 * Shows a page with one card for each person tagged in a celebration post. The title, the count
 * and the cards come from the same post in the page's props. Wishing opens the wishes page for the
 * user ID of that card's person.
 */
import { text } from '#/messages/text';
import type { PageProps } from '#/navigation/pages/pageTable';
import { AppScaffold } from '#/views/frame/AppScaffold';
import { VirtualGrid } from '#/views/list/VirtualGrid';
import { CelebrantListCard } from './CelebrantListCard';
import styles from './CelebrationListPage.module.css';
import { getOccasion } from './occasions';
import { openWishesPage } from './wishes';

export function CelebrationListPage({ item: post }: PageProps<'celebrationListScreen'>) {
  const { postType, tags } = post;
  // With five tagged people, the translated title is followed by "(5)".
  const title = `${text(getOccasion(postType).title)}(${tags.length})`;
  return (
    <AppScaffold background="canvas" title={title}>
      <div className={styles.people}>
        <VirtualGrid items={tags} cardWidth={10}>
          {(person) => (
            <CelebrantListCard
              post={post}
              person={person}
              onWish={() => openWishesPage(post, person.userId)}
            />
          )}
        </VirtualGrid>
      </div>
    </AppScaffold>
  );
}
