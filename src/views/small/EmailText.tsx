/** An address that has no room in one line breaks before its "@", not within a word. */
export function EmailText({ children }: { readonly children: string }) {
  const [start, ...end] = children.split(/(?=@)/);
  return (
    <>
      {start}
      <wbr />
      {end}
    </>
  );
}
