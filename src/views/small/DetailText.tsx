interface DetailTextProps {
  readonly className?: string | undefined;
  readonly children: string;
}

/**
 * What tells people of one name apart: what they do, or their address. An address that has no room in
 * one line breaks before its "@", not within a word.
 */
export function DetailText({ className, children }: DetailTextProps) {
  const [start, ...end] = children.split(/(?=@)/);
  return (
    <bdi className={className}>
      {start}
      <wbr />
      {end}
    </bdi>
  );
}
