/*
 * Draws the common frame of the cards on the "about" tab: an icon, a title, an optional edit
 * button, and the content below.
 */
import { createOutline } from 'ionicons/icons';
import { type ReactNode, useId } from 'react';
import { Icon } from '#/views/art/Icon';
import { IconButton } from '#/views/small/IconButton';
import styles from './ProfileCard.module.css';

interface ProfileCardProps {
  readonly icon: string;
  readonly title: string;
  /** The label and action of the edit button. Only set in the user's own profile. */
  readonly edit?: { readonly label: string; readonly open: () => void };
  readonly children: ReactNode;
}

export function ProfileCard({ icon, title, edit, children }: ProfileCardProps) {
  // Ties the section to its heading, so that assistive technology announces the card by its title.
  // Several cards share a page, so a fixed id would occur more than once.
  const id = useId();
  return (
    <section className={styles.card} aria-labelledby={id}>
      <div className={styles.heading}>
        <Icon className={styles.icon} icon={icon} />
        <h2 id={id} className={styles.title}>
          {title}
        </h2>
        {edit && (
          <IconButton
            className={styles.edit}
            icon={createOutline}
            label={edit.label}
            onClick={edit.open}
          />
        )}
      </div>
      {children}
    </section>
  );
}
