import { Fragment, type ReactNode } from 'react';
import { overlongWord } from '#/core/format/truncate';

/** Lets very long words wrap. `<wbr>` elements aren't copied with the text. */
export function withLineBreaks(text: string): ReactNode {
  const parts = text.split(overlongWord);
  if (parts.length === 1) return text;
  return parts.map((part, index) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: the parts are never reordered
    <Fragment key={index}>
      {part}
      <wbr />
    </Fragment>
  ));
}
