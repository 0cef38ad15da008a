/*
 * Shows the picture and description of a group below a fixed heading. The paragraph has an
 * automatic direction, so that the text of the description decides how it is laid out, not the
 * language of the app.
 */
import { text } from '#/messages/text';
import type { GroupInfoDetailsEntity } from '#/models/groups/records';
import { GroupPicture } from '#/views/media/GroupPicture';
import { DirectedText } from '#/views/small/DirectedLines';
import card from '#/views/theme/card.module.css';
import styles from './AboutCard.module.css';

export function AboutCard({ group }: { readonly group: GroupInfoDetailsEntity }) {
  return (
    <section className={`${card.rows} ${styles.about}`}>
      <GroupPicture groupIcon={group.groupIcon} size={88} />
      <h2 className={styles.title}>{text('about_this_group')}</h2>
      <p className={styles.description} dir="auto">
        <DirectedText>{group.description}</DirectedText>
      </p>
    </section>
  );
}
