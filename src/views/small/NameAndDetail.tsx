import { EmailAddress } from './EmailAddress';
import styles from './NameAndDetail.module.css';

interface NameAndDetailProps {
  readonly name: string;
  /** The job title or email address, which distinguishes people with the same name. */
  readonly detail: string;
  readonly isTruncated?: boolean;
}

export const NameAndDetail = ({ name, detail, isTruncated }: NameAndDetailProps) => (
  <span className={isTruncated ? styles.truncatedLines : styles.lines}>
    <bdi className={styles.name}>{name}</bdi>
    {detail && (
      <bdi className={styles.detail}>
        <EmailAddress>{detail}</EmailAddress>
      </bdi>
    )}
  </span>
);
