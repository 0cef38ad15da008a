import { Fragment, type ReactNode } from 'react';
import { hasEndlessWord } from '#/core/format/readable';

/**
 * A text whose endless words may break at certain places. Without those a browser works out the rest of
 * such a word anew for each of its lines.
 */
export function breakable(text: string): ReactNode {
  if (!hasEndlessWord(text)) return text;
  return text.match(/.{1,100}/gsu)?.map((piece, index) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: a message never changes
    <Fragment key={index}>
      {piece}
      <wbr />
    </Fragment>
  ));
}
