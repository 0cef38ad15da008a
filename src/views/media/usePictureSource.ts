import { type RefObject, useEffect, useLayoutEffect, useState } from 'react';
import { HttpError } from '#/core/network/httpError';
import { onReturn } from '#/core/state/useReconnect';
import { pictures, showsByItself } from './pictures';
import { whenNear } from './whenNear';

interface PictureSource {
  /** Absent until there is something to show. */
  readonly source: string | undefined;
  /** There is none, unless another try brings it: when the user comes back, or the network. */
  readonly isMissing: boolean;
  /** To be called when the source turns out to be no picture. */
  readonly onFailure: () => void;
}

/** Where an `<img>` finds the picture of an address: the address itself, or what the store has loaded for it. */
export function usePictureSource(
  address: string,
  image: RefObject<HTMLImageElement | null>,
): PictureSource {
  const store = pictures();
  const [fromStore] = useState(() => !showsByItself(address));
  const [source, setSource] = useState(() => (fromStore ? store.ready(address) : address));
  const [isMissing, setMissing] = useState(false);

  useEffect(() => {
    if (isMissing) return onReturn(() => setMissing(false));
  }, [isMissing]);

  useLayoutEffect(() => {
    const { current: element } = image;
    if (!fromStore || isMissing || !element) return;
    let release = () => {};
    let stopWaiting = () => {};
    const take = () => {
      const held = store.take(address);
      release = held.release;
      held.source.then(setSource, (failure) => {
        const isBrokenOff = failure instanceof HttpError && failure.kind === 'receiveTimeout';
        if (isBrokenOff) stopWaiting = whenNear(element, take);
        else setMissing(true);
      });
    };
    if (store.ready(address)) take();
    else stopWaiting = whenNear(element, take);
    return () => {
      stopWaiting();
      release();
    };
  }, [address, fromStore, isMissing, image, store]);

  return {
    source: isMissing ? undefined : source,
    isMissing,
    onFailure: () => setMissing(true),
  };
}
