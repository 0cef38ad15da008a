/*
 * Draws the card that nominations and core value posts share: icon, arrow and avatars on one side,
 * and recipients, time, reasons and message on the other. It gets finished texts and knows nothing
 * about their source. The whole card is one button, so its content consists of inline elements,
 * and `children` should too.
 */
import { arrowForward } from 'ionicons/icons';
import type { ComponentProps, ReactNode } from 'react';
import { previewText } from '#/core/format/truncate';
import { Icon } from '#/views/art/Icon';
import { AvatarImageView } from '#/views/media/AvatarImageView';
import { NetworkImageView } from '#/views/media/NetworkImageView';
import { StackedAvatars } from '#/views/small/StackedAvatars';
import styles from './RecognitionCard.module.css';

interface RecognizedPerson {
  /**
   * Serves as the React key of the avatar, so it must be unique within a card.
   */
  readonly id: string | number;
  readonly name: string;
  readonly picture: string;
}

/** For example "For:" and "Ownership". Not shown if `about` is empty. */
type LabeledReason = readonly [label: string, about: string];

interface RecognitionCardProps {
  /** The icon of the award or core value. */
  readonly icon: string;
  readonly people: readonly RecognizedPerson[];
  /**
   * Optional, because core value posts have no approval status.
   */
  readonly status?: ComponentProps<typeof StackedAvatars>['status'];
  readonly time: string;
  /** The name of the person, or a text for several people. */
  readonly recipientNames: string | undefined;
  /**
   * The label is the React key of its line, so two reasons on one card need different labels.
   */
  readonly reasons: readonly LabeledReason[];
  /**
   * Raw text of any length, because the card shortens it with `previewText`. The line is omitted
   * if this is empty or `undefined`.
   */
  readonly message: string | undefined;
  readonly children?: ReactNode;
  readonly onPress: () => void;
}

/**
 * Names, subjects and the message are in `bdi` elements, so that a right-to-left name doesn't
 * reorder the text around it, or the reverse.
 */
export function RecognitionCard(props: RecognitionCardProps) {
  const { people, message, children } = props;
  const avatars = people.map(({ id, name, picture }) => (
    <AvatarImageView key={id} url={picture} name={name} size={AVATAR_SIZE} />
  ));
  return (
    <button type="button" className={styles.card} onClick={props.onPress}>
      <span className={styles.left}>
        <NetworkImageView source={props.icon} width={36} height={36} className={styles.icon} />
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

/** The diameter of the avatars inside their colored rings, in pixels. */
const AVATAR_SIZE = 31;
