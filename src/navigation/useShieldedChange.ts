import { useEffect, useState } from 'react';
import { Observable } from '#/core/observable';
import { shieldUncovered } from './shieldUncovered';

/** The second tap on what leads to other content on the same page isn't for what has come to its place. */
export function useShieldedChange(shown: string): void {
  const [content] = useState(() => new Observable([shown]));
  useEffect(() => shieldUncovered(content), [content]);
  useEffect(() => content.set([shown]), [content, shown]);
}
