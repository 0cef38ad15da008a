import { arrowForward } from 'ionicons/icons';
import type { ComponentProps, ReactNode } from 'react';
import { previewText } from '#/core/format/truncate';
import { Icon } from '#/views/art/Icon';
import { AvatarImageView } from '#/views/media/AvatarImageView';
import { NetworkImageView } from '#/views/media/NetworkImageView';
import { StackedAvatars } from '#/views/small/StackedAvatars';
import styles from './RecognitionCard.module.css';

interface RecognizedPerson {
  readonly id: string | number;
  readonly name: string;
  readonly picture: string;
}

/** "For:" and "Ownership". One that isn't known is left out. */
type LabeledReason = readonly [label: string, about: string];

interface RecognitionCardProps {
  /** The sign of what they are recognised for. */
  readonly icon: string;
  readonly people: readonly RecognizedPerson[];
  readonly status?: ComponentProps<typeof StackedAvatars>['status'];
  readonly time: string;
  /** Who they are, in few words. */
  readonly recipientNames: string | undefined;
  /** Who says so, and what for. */
  readonly reasons: readonly LabeledReason[];
  readonly message: string | undefined;
  /** What else there is to say, below. */
  readonly children?: ReactNode;
  readonly onPress: () => void;
}

/** Colleagues and what they are recognised for, in a list of such things. */
export function RecognitionCard(props: RecognitionCardProps) {
  const { people, message, children } = props;
  const avatars = people.map(({ id, name, picture }) => (
    <AvatarImageView key={id} address={picture} name={name} size={RING_WIDTH} />
  ));
  return (
    <button type="button" className={styles.card} onClick={props.onPress}>
      <span className={styles.left}>
        <NetworkImageView source={props.icon} width={36} height={36} className={styles.sign} />
        <Icon icon={arrowForward} flipRtl className={styles.arrow} />
        <StackedAvatars avatars={avatars} status={props.status} />
      </span>
      <span className={styles.about}>
        <span className={styles.head}>
          <bdi className={styles.names}>{props.recipientNames}</bdi>
          <span className={styles.time}>{props.time}</span>
        </span>
        {props.reasons.map(
          ([label, about]) =>
            about.trim() !== '' && (
              <span key={label} className={styles.reason}>
                {label} <bdi className={styles.subject}>{about}</bdi>
              </span>
            ),
        )}
        {message && <bdi className={styles.message}>{previewText(message)}</bdi>}
        {children}
      </span>
    </button>
  );
}

/** The inside of the rings. */
const RING_WIDTH = 31;
