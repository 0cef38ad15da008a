/*
 * Stacks the cards of the "about" tab: the biography first, then one card for each ProfileList
 * value. Each card decides for itself what to show and whether it can be edited.
 */
import { ProfileList } from '#/models/profile/lists';
import type { ProfileUserEntity } from '#/models/profile/records';
import styles from './AboutTab.module.css';
import { BioCard } from './BioCard';
import { ListCard } from './ListCard';

interface AboutTabProps {
  readonly person: ProfileUserEntity;
  readonly isOwn: boolean;
}

export const AboutTab = (props: AboutTabProps) => (
  <div className={styles.cards}>
    <BioCard {...props} />
    {Object.values(ProfileList).map((list) => (
      <ListCard key={list.name} {...props} list={list} />
    ))}
  </div>
);
