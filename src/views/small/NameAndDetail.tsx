import { EmailAddress } from './EmailAddress';
import styles from './NameAndDetail.module.css';

interface NameAndDetailProps {
  readonly name: string;
  /** What tells people of one name apart: what they do, or their address. */
  readonly detail: string;
  /** Each keeps to one line, as on a narrow card. */
  readonly isTruncated?: boolean;
}

/** What stands beside the picture in a row or on a card. */
export const NameAndDetail = ({ name, detail, isTruncated }: NameAndDetailProps) => (
  <span className={isTruncated ? styles.cutLines : styles.lines}>
    <bdi className={styles.name}>{name}</bdi>
    {detail && (
      <bdi className={styles.detail}>
        <EmailAddress>{detail}</EmailAddress>
      </bdi>
    )}
  </span>
);
