import { text } from '#/messages/text';
import { OnwardButton } from './OnwardButton';
import styles from './SectionHeading.module.css';

interface SectionHeadingProps {
  readonly title: string;
  /** Leads to the whole of what the section shows the beginning of. */
  readonly onSeeAll?: () => void;
}

export function SectionHeading({ title, onSeeAll }: SectionHeadingProps) {
  return (
    <div className={styles.heading}>
      <h2 className={styles.title}>{title}</h2>
      {onSeeAll && <OnwardButton onClick={onSeeAll}>{text('see_all')}</OnwardButton>}
    </div>
  );
}
