import { chevronForward } from 'ionicons/icons';
import { text } from '#/messages/text';
import { Icon } from '#/views/art/Icon';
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
      {onSeeAll && (
        <button type="button" className={styles.all} onClick={onSeeAll}>
          {text('see_all')}
          <Icon icon={chevronForward} flipRtl />
        </button>
      )}
    </div>
  );
}
