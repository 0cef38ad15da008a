import { type RefObject, useEffect, useLayoutEffect, useState } from 'react';
import { HttpError } from '#/core/network/httpError';
import { onResume } from '#/core/state/useResume';
import { onNearViewport, onNearViewportAgain } from './onNearViewport';
import { isDirectlyLoadable, sharedPictures } from './sharedPictures';

interface PictureSource {
  /** The URL for the `<img>`. `undefined` while there is nothing to show. */
  readonly source: string | undefined;
  /**
   * Whether loading has failed. It is retried when the user scrolls back to the picture, or when
   * the app resumes or reconnects.
   */
  readonly isMissing: boolean;
  /** Call this if the `<img>` can't show the source. */
  readonly onFailure: () => void;
}

/**
 * Returns the source for an `<img>`: the URL itself, or a sanitized copy from the cache. If the
 * `<img>` can't load a URL, the cache tries it too, because some servers send SVGs with a wrong
 * content type.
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
      // Some websites only send pictures to an `<img>`, not to `fetch`.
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
