/*
 * Builds the heading of a recognition from two independent parts, the recipients and the sender.
 * Each part is a button that opens a list of people, and either can be missing.
 */
import { text } from '#/messages/text';
import type { PostDetailsEntity } from '#/models/feed/records';
import { isCompanyAccount } from '#/shared/people/openProfile';
import { showPostSender, showTaggedUsers } from '#/shared/people/peopleSheets';
import styles from './RecognitionTitle.module.css';
import { recipientsTitle } from './recipientsTitle';

/** Shows a title such as "Ann & 2 others recognized by Maya". Unknown and hidden names are omitted. */
export function RecognitionTitle({ post }: { readonly post: PostDetailsEntity }) {
  const { sender, tags, additionalFeedData } = post;
  const recipients = recipientsTitle(tags);
  // An empty first name also falls back to `name`, which `??` wouldn't do.
  const senderName = sender.employeeFirstName || sender.name;
  // A hidden nominator counts as unknown: the name and its button disappear, and the label changes
  // to the form without "by".
  const isSenderShown = senderName !== '' && !additionalFeedData.hideNominator;
  const label = text(isSenderShown ? 'recognized_by' : 'recognized');
  const name = <bdi className={styles.name}>{senderName}</bdi>;
  // A person's name is part of the sender button. The name of a company account follows the button
  // instead, so pressing it does nothing here.
  return (
    <h2 className={styles.title}>
      {recipients && (
        <button
          type="button"
          className={styles.recipients}
          onClick={() => showTaggedUsers(post, recipients)}
        >
          <span className={styles.name}>{recipients}</span>
        </button>
      )}
      {isSenderShown ? (
        <button type="button" className={styles.sender} onClick={() => showPostSender(post)}>
          {label}
          {!isCompanyAccount(sender) && name}
        </button>
      ) : (
        label
      )}
      {isSenderShown && isCompanyAccount(sender) && name}
    </h2>
  );
}
