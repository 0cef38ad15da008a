import { text } from '#/messages/text';
import page from '#/views/theme/page.module.css';
import { RightRow } from './RightRow';
import styles from './RightsCards.module.css';
import { type Rights, roles } from './rights';

interface RightsCardsProps {
  readonly rights: Rights;
  /** Left out for those who may only read them. */
  readonly onChange?: (right: keyof Rights, isAllowed: boolean) => void;
}

export function RightsCards({ rights, onChange }: RightsCardsProps) {
  const rowOf = (right: keyof Rights | undefined) => ({
    isAllowed: right !== undefined && rights[right],
    onChange: right && onChange && ((isAllowed: boolean) => onChange(right, isAllowed)),
  });
  return (
    <div className={page.parts}>
      {roles.map(({ title, post, comment }) => (
        <section key={title} className={styles.card} aria-label={text(title)}>
          <h2 className={styles.title}>{text(title)}</h2>
          <RightRow label={text('start_discussion_thread')} {...rowOf(post)} />
          <RightRow label={text('comment_discussion_thread')} {...rowOf(comment)} />
        </section>
      ))}
    </div>
  );
}
