import styles from './NameLines.module.css';

interface NameLinesProps {
  readonly name: string;
  /** What tells people of one name apart: what they do, or their address. */
  readonly detail?: string;
}

/** What stands beside the picture in a row or on a card. */
export const NameLines = ({ name, detail }: NameLinesProps) => (
  <span className={styles.lines}>
    <bdi className={styles.name}>{name}</bdi>
    {detail !== undefined && <Detail>{detail}</Detail>}
  </span>
);

/** An address that has no room in one line breaks before its "@", not within a word. */
function Detail({ children }: { readonly children: string }) {
  const [start, ...end] = children.split(/(?=@)/);
  return (
    <bdi className={styles.detail}>
      {start}
      <wbr />
      {end}
    </bdi>
  );
}
