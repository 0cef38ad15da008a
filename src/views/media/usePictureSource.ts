import { type RefObject, useEffect, useLayoutEffect, useState } from 'react';
import { connectivity } from '#/core/device';
import { pictures, showsByItself } from './pictures';
import { whenNear } from './whenNear';

interface PictureSource {
  /** Absent until there is something to show. */
  readonly source: string | undefined;
  /** There is none, unless another connection brings it. */
  readonly isMissing: boolean;
  /** To be called when the source turns out to be no picture. */
  readonly onFailure: () => void;
}

/**
 * Where an `<img>` finds the picture of an address: the address itself, or what the store has
 * loaded for it. A picture that the `<img>` refuses gets a second chance from the store, which
 * knows a vector picture even where its server calls it something else.
 */
export function usePictureSource(
  address: string,
  image: RefObject<HTMLImageElement | null>,
): PictureSource {
  const store = pictures();
  const [fromStore, setFromStore] = useState(() => !showsByItself(address));
  const [loaded, setLoaded] = useState(() => (fromStore ? store.ready(address) : undefined));
  const [isMissing, setMissing] = useState(false);

  useEffect(() => {
    if (!isMissing) return;
    return connectivity().onChange((kind) => {
      if (kind === 'none') return;
      // Some websites give their pictures to an `<img>` only.
      setFromStore(!showsByItself(address));
      setMissing(false);
    });
  }, [address, isMissing]);

  useLayoutEffect(() => {
    if (!fromStore || isMissing || !image.current) return;
    let release: (() => void) | undefined;
    const take = () => {
      const held = store.take(address);
      release = held.release;
      held.source.then(setLoaded, () => setMissing(true));
    };
    const stopWaiting = store.ready(address) ? take() : whenNear(image.current, take);
    return () => {
      stopWaiting?.();
      release?.();
    };
  }, [address, fromStore, isMissing, image, store]);

  return {
    source: isMissing ? undefined : fromStore ? loaded : address,
    isMissing,
    onFailure: () => (fromStore ? setMissing(true) : setFromStore(true)),
  };
}
