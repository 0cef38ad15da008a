import { text } from '#/messages/text';
import { PersonPlaceholder } from '#/views/art/PersonPlaceholder';
import styles from './AvatarImageView.module.css';
import { getInitials, nameColorIndex } from './initials';
import { Picture } from './Picture';

interface AvatarImageViewProps {
  /** Blank for a person without a photo. */
  readonly address?: string;
  /** Gives the initials that stand in for a photo, and names the button. */
  readonly name?: string;
  /** Units of the design. */
  readonly size?: number;
  readonly onPress?: () => void;
}

/** A person's photo as a circle; without one, the initials. */
export function AvatarImageView({ address = '', name = '', ...props }: AvatarImageViewProps) {
  const { size = 40, onPress } = props;
  const style = { width: `${size}px`, fontSize: `${size * 0.38}px` };
  const photo = (
    <Picture
      url={address}
      placeholder={<Initials name={name} />}
      // Letters that turn into a face a moment later would flicker.
      loadingPlaceholder={<PersonPlaceholder />}
    />
  );
  // The name stands beside most avatars already; only a button must say it by itself.
  return onPress ? (
    <button
      type="button"
      className={styles.button}
      style={style}
      aria-label={name || text('profile')}
      onClick={onPress}
    >
      <span className={styles.circle}>{photo}</span>
    </button>
  ) : (
    <span className={styles.circle} style={style}>
      {photo}
    </span>
  );
}

function Initials({ name }: { readonly name: string }) {
  const initials = getInitials(name);
  if (!initials) return <PersonPlaceholder />;
  return (
    <span className={styles.initials} data-tint={nameColorIndex(name, 6)} aria-hidden="true">
      {initials}
    </span>
  );
}
