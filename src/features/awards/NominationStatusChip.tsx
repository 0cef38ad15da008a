import { checkmarkCircle, closeCircle } from 'ionicons/icons';
import { usePreference } from '#/core/preferences/usePreference';
import { text } from '#/messages/text';
import { Icon } from '#/views/art/Icon';
import styles from './NominationStatusChip.module.css';
import { getNominationStatus } from './nominationStatus';

const icons = { good: checkmarkCircle, bad: closeCircle };

interface NominationStatusChipProps {
  readonly nomination: Parameters<typeof getNominationStatus>[0];
}

export function NominationStatusChip({ nomination }: NominationStatusChipProps) {
  const { label, kind } = getNominationStatus(nomination, usePreference('user_id'));
  return <Chip kind={kind}>{text(label)}</Chip>;
}

interface ChipProps {
  readonly kind: ReturnType<typeof getNominationStatus>['kind'];
  readonly children: string;
}

export function Chip({ kind, children }: ChipProps) {
  return (
    <span className={styles[kind]}>
      {(kind === 'good' || kind === 'bad') && <Icon icon={icons[kind]} />}
      {children}
    </span>
  );
}
