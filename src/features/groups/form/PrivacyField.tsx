/*
 * Shows the privacy of the group in a row and opens GroupPrivacySheet to change it. The sheet
 * works with one Privacy value, while the form stores two fields, groupType and feedVisible, so
 * this component translates in both directions.
 */
import { chevronForward } from 'ionicons/icons';
import { type Control, useController } from 'react-hook-form';
import { text } from '#/messages/text';
import { openSheet } from '#/navigation/openSheet';
import { Icon } from '#/views/art/Icon';
import { GroupPrivacySheet, type Privacy } from './GroupPrivacySheet';
import type { GroupForm } from './groupForm';
import styles from './PrivacyField.module.css';

export function PrivacyField({ control }: { readonly control: Control<GroupForm> }) {
  const { field: type } = useController({ control, name: 'groupType' });
  const { field: visible, formState } = useController({ control, name: 'feedVisible' });
  // For an open group feedVisible is true whatever was chosen before, so the form's default is
  // offered instead. Say a closed group was loaded with feedVisible false: after switching to open
  // and reopening the sheet, choosing private again starts from false, not true. A missing default
  // counts as visible.
  const isOpen = type.value === 'open';
  // React Hook Form updates `defaultValues` only if it is read while rendering.
  const isVisible = isOpen ? formState.defaultValues?.feedVisible !== false : visible.value;
  const change = async () => {
    const currentPrivacy = { isClosed: type.value === 'closed', isVisible };
    const selectedPrivacy = await openSheet<Privacy>(
      (close) => <GroupPrivacySheet initialPrivacy={currentPrivacy} close={close} />,
      { title: text('privacy_settings') },
    );
    // Dismissing the sheet gives no value and leaves both fields untouched.
    if (!selectedPrivacy) return;
    // Both fields change together: open with isVisible false is stored as open and true, closed
    // with isVisible false as closed and false.
    type.onChange(selectedPrivacy.isClosed ? 'closed' : 'open');
    // The backend makes the posts of a public group visible.
    visible.onChange(!selectedPrivacy.isClosed || selectedPrivacy.isVisible);
  };
  return (
    <button type="button" className={styles.row} onClick={change}>
      <span className={styles.text}>
        <span className={styles.label}>{text('privacy_settings')}</span>
        <span className={styles.type}>{text(isOpen ? 'open_group' : 'closed_group')}</span>
        <span className={styles.description}>
          {text(isOpen ? 'open_group_description' : 'closed_group_description')}
        </span>
      </span>
      <Icon className={styles.arrow} icon={chevronForward} flipRtl />
    </button>
  );
}
