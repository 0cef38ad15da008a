import { Fragment, type ReactNode } from 'react';
import { endlessWord } from '#/core/format/readable';

/** A text whose endless words may break at certain places. Who copies it gets no sign more than was written. */
export function breakable(text: string): ReactNode {
  const pieces = text.split(endlessWord);
  if (pieces.length === 1) return text;
  return pieces.map((piece, index) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: a message never changes
    <Fragment key={index}>
      {piece}
      <wbr />
    </Fragment>
  ));
}
