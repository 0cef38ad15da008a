/*
 * Shows one card per role, each with a switch for starting threads and one for commenting. It
 * keeps no state: the switches get their values from `rights`, and a change goes out through
 * `onChange` as a key and its new value, so the caller owns the rights.
 */
import type { ReactNode } from 'react';
import { text } from '#/messages/text';
import { TitledCard } from '#/views/small/TitledCard';
import page from '#/views/theme/page.module.css';
import { PermissionSwitch } from './PermissionSwitch';
import styles from './RightsCards.module.css';
import { type Rights, roles } from './rights';

interface RightsCardsProps {
  readonly rights: Rights;
  /** Called when the user changes a permission. `undefined` if they are read-only. */
  readonly onChange?: (right: keyof Rights, isAllowed: boolean) => void;
  /** Shown above the cards. */
  readonly note?: ReactNode;
  readonly children?: ReactNode;
}

export function RightsCards({ rights, onChange, note, children }: RightsCardsProps) {
  // Non-members have no key, so their switches get `false` and no handler. For `adminControlPost`,
  // the switch gets `rights.adminControlPost` and reports that key. Without `onChange`, no switch
  // gets a handler.
  const getSwitchProps = (right: keyof Rights | undefined) => ({
    isAllowed: right !== undefined && rights[right],
    onChange: right && onChange && ((isAllowed: boolean) => onChange(right, isAllowed)),
  });
  return (
    <div className={page.parts}>
      {note}
      {roles.map(({ title, post, comment }) => (
        <TitledCard key={title} title={text(title)}>
          <div className={styles.rights}>
            <PermissionSwitch label={text('start_discussion_thread')} {...getSwitchProps(post)} />
            <PermissionSwitch
              label={text('comment_discussion_thread')}
              {...getSwitchProps(comment)}
            />
          </div>
        </TitledCard>
      ))}
      {children}
    </div>
  );
}
