import { text } from '#/messages/text';
import { InlineLinkButton } from './InlineLinkButton';
import styles from './SectionHeading.module.css';

interface SectionHeadingProps {
  readonly title: string;
  readonly onSeeAll?: () => void;
}

export function SectionHeading({ title, onSeeAll }: SectionHeadingProps) {
  return (
    <div className={styles.heading}>
      <h2 className={styles.title}>{title}</h2>
      {onSeeAll && <InlineLinkButton onClick={onSeeAll}>{text('see_all')}</InlineLinkButton>}
    </div>
  );
}
