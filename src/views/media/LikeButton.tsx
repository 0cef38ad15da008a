import { heart, heartOutline } from 'ionicons/icons';
import { useRef } from 'react';
import { text } from '#/messages/text';
import { Icon } from '#/views/art/Icon';
import styles from './LikeButton.module.css';

interface LikeButtonProps {
  readonly liked: boolean;
  /** The number of likes. If it is negative, no label is shown. */
  readonly count: number;
  /** Called when the user presses the button, which is disabled without this function. */
  readonly onPress?: () => void;
}

const bounceAnimation: Keyframe[] = [
  { scale: 1, easing: 'ease-in-out' },
  { scale: 0.7, easing: 'ease-in-out' },
  { scale: 1 },
];

/** A heart with the number of likes. The parent updates both props when the user presses it. */
export function LikeButton({ liked, count, onPress }: LikeButtonProps) {
  const icon = useRef<SVGSVGElement>(null);
  return (
    <button
      type="button"
      className={styles.button}
      aria-pressed={liked}
      aria-label={count > 0 ? `${text('like')}, ${count}` : text('like')}
      disabled={!onPress}
      onClick={() => {
        icon.current?.animate(bounceAnimation, 400);
        onPress?.();
      }}
    >
      <Icon
        ref={icon}
        className={liked ? styles.liked : styles.heart}
        icon={liked ? heart : heartOutline}
      />
      {count >= 0 && <span>{count < 1 ? text('like') : count}</span>}
    </button>
  );
}
