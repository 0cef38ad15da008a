/*
 * Draws a button that shows the current language and leaves the reaction to a press to its parent.
 * The name sits in a `bdi`, so that a right-to-left name can't reorder the text around it.
 */
import { chevronDown, globeOutline } from 'ionicons/icons';
import { text } from '#/messages/text';
import { Icon } from '#/views/art/Icon';
import styles from './LanguageRow.module.css';

interface LanguageRowProps {
  readonly language: string;
  readonly onPress: () => void;
}

export function LanguageRow({ language, onPress }: LanguageRowProps) {
  return (
    <button type="button" className={styles.row} onClick={onPress}>
      <Icon icon={globeOutline} />
      <span className={styles.text}>
        {text('change_language')}
        <bdi className={styles.name}>{language}</bdi>
      </span>
      <Icon icon={chevronDown} />
    </button>
  );
}
