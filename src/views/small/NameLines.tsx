import { EmailText } from './EmailText';
import styles from './NameLines.module.css';

interface NameLinesProps {
  readonly name: string;
  /** What tells people of one name apart: what they do, or their address. */
  readonly detail: string;
}

/** What stands beside the picture in a row or on a card. */
export const NameLines = ({ name, detail }: NameLinesProps) => (
  <span className={styles.lines}>
    <bdi className={styles.name}>{name}</bdi>
    {detail && (
      <bdi className={styles.detail}>
        <EmailText>{detail}</EmailText>
      </bdi>
    )}
  </span>
);
