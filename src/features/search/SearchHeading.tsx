/*
 * Renders the heading of a search section; callers pass a message key as the title, and it is
 * translated here.
 */
import type { MessageKey } from '#/messages/messageTable';
import { text } from '#/messages/text';
import { Icon } from '#/views/art/Icon';
import styles from './SearchHeading.module.css';

interface SearchHeadingProps {
  readonly icon: string;
  readonly title: MessageKey;
}

export const SearchHeading = ({ icon, title }: SearchHeadingProps) => (
  <h2 className={styles.heading}>
    <Icon icon={icon} />
    {text(title)}
  </h2>
);
