import { EmailText } from './EmailText';
import styles from './NameLines.module.css';

interface NameLinesProps {
  readonly name: string;
  /** What tells people of one name apart: what they do, or their address. */
  readonly detail: string;
  /** Each keeps to one line, as on a narrow card. */
  readonly areCut?: boolean;
}

/** What stands beside the picture in a row or on a card. */
export const NameLines = ({ name, detail, areCut }: NameLinesProps) => (
  <span className={areCut ? styles.cutLines : styles.lines}>
    <bdi className={styles.name}>{name}</bdi>
    {detail && (
      <bdi className={styles.detail}>
        <EmailText>{detail}</EmailText>
      </bdi>
    )}
  </span>
);
