import { type RefObject, useEffect, useLayoutEffect, useState } from 'react';
import { HttpError } from '#/core/network/httpError';
import { onResume } from '#/core/state/useResume';
import { onNearViewport, onNearViewportAgain } from './onNearViewport';
import { isDirectlyLoadable, sharedPictures } from './sharedPictures';

interface PictureSource {
  /** Absent until there is something to show. */
  readonly source: string | undefined;
  /** There is none, unless another try brings it: when the user comes back to it, or the network. */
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
  const store = sharedPictures();
  const [fromStore, setFromStore] = useState(() => !isDirectlyLoadable(address));
  const [loaded, setLoaded] = useState(() => (fromStore ? store.findLoaded(address) : undefined));
  const [isMissing, setMissing] = useState(false);

  useEffect(() => {
    if (!isMissing || !image.current) return;
    const tryAgain = () => {
      // Some websites give their pictures to an `<img>` only.
      setFromStore(!isDirectlyLoadable(address));
      setMissing(false);
    };
    const cleanups = [onResume(tryAgain), onNearViewportAgain(image.current, tryAgain)];
    return () => {
      for (const stop of cleanups) stop();
    };
  }, [address, isMissing, image]);

  useLayoutEffect(() => {
    const { current: element } = image;
    if (!fromStore || isMissing || !element) return;
    let release = () => {};
    let stopWaiting = () => {};
    const take = () => {
      const reference = store.acquire(address);
      release = reference.release;
      reference.source.then(setLoaded, (failure) => {
        const isBrokenOff = failure instanceof HttpError && failure.kind === 'receiveTimeout';
        if (isBrokenOff) stopWaiting = onNearViewport(element, take);
        else setMissing(true);
      });
    };
    if (store.findLoaded(address)) take();
    else stopWaiting = onNearViewport(element, take);
    return () => {
      stopWaiting();
      release();
    };
  }, [address, fromStore, isMissing, image, store]);

  return {
    source: isMissing ? undefined : fromStore ? loaded : address,
    isMissing,
    onFailure: () => (fromStore ? setMissing(true) : setFromStore(true)),
  };
}
