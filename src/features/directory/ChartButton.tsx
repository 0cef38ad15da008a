import { gitNetworkOutline } from 'ionicons/icons';
import { text } from '#/messages/text';
import { IconButton } from '#/views/small/IconButton';
import styles from './ChartButton.module.css';

interface ChartButtonProps {
  /** The name of the person whose position the chart shows. */
  readonly name: string;
  readonly onPress: () => void;
}

export function ChartButton({ name, onPress }: ChartButtonProps) {
  return (
    <IconButton
      className={styles.button}
      icon={gitNetworkOutline}
      label={`${text('org_chart')}: ${name}`}
      onClick={onPress}
    />
  );
}
