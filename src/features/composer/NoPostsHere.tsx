import { text } from '#/messages/text';
import styles from './NoPostsHere.module.css';

/** The group takes no posts of the user. What they have written can go to another one. */
export const NoPostsHere = ({ onChange }: { readonly onChange: () => void }) => (
  <div className={styles.notice} role="status">
    {text('no_posts_here')}
    <button type="button" className={styles.change} onClick={onChange}>
      {text('select_group').trim()}
    </button>
  </div>
);
