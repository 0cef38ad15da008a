import { Fragment, type ReactNode } from 'react';
import { overlongWord } from '#/core/format/truncate';

/** A text whose endless words may break at certain places. Who copies it gets no sign more than was written. */
export function withLineBreaks(text: string): ReactNode {
  const parts = text.split(overlongWord);
  if (parts.length === 1) return text;
  return parts.map((part, index) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: a message never changes
    <Fragment key={index}>
      {part}
      <wbr />
    </Fragment>
  ));
}
