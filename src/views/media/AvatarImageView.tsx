import { text } from '#/messages/text';
import { PersonPlaceholder } from '#/views/art/PersonPlaceholder';
import styles from './AvatarImageView.module.css';
import { getInitials, nameColorIndex } from './initials';
import { Picture } from './Picture';

interface AvatarImageViewProps {
  /** The URL of the photo. Empty if the person has none. */
  readonly url?: string;
  /** The person's name, for the initials and for the label of the button. */
  readonly name?: string;
  readonly size?: number;
  readonly onPress?: () => void;
}

/** A person's photo in a circle, or their initials. */
export function AvatarImageView({ url = '', name = '', ...props }: AvatarImageViewProps) {
  const { size = 40, onPress } = props;
  const style = { width: `${size}px`, fontSize: `${size * 0.38}px` };
  const photo = (
    <Picture
      url={url}
      placeholder={<Initials name={name} />}
      // Don't show the initials while the photo loads. Replacing them a moment later would flicker.
      loadingPlaceholder={<PersonPlaceholder />}
    />
  );
  // Most avatars have the name beside them. Only a button needs its own label.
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
