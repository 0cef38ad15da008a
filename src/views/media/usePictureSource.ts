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
  /** Must be called if the `<img>` can't show the source. */
  readonly onFailure: () => void;
}

/**
 * Returns the source for an `<img>`: the URL itself, or a sanitized copy from the cache. If the
 * `<img>` can't load a URL, the cache tries it too, because some servers send SVGs with a wrong
 * content type.
 */
export function usePictureSource(
  url: string,
  image: RefObject<HTMLImageElement | null>,
): PictureSource {
  const cache = sharedPictures();
  const [usesCache, setUsesCache] = useState(() => !isDirectlyLoadable(url));
  const [loaded, setLoaded] = useState(() => (usesCache ? cache.findLoaded(url) : undefined));
  const [isMissing, setMissing] = useState(false);

  useEffect(() => {
    if (!isMissing || !image.current) return;
    const retry = () => {
      // Some websites only send pictures to an `<img>`, not to `fetch`.
      setUsesCache(!isDirectlyLoadable(url));
      setMissing(false);
    };
    const cleanups = [onResume(retry), onNearViewportAgain(image.current, retry)];
    return () => {
      for (const stop of cleanups) stop();
    };
  }, [url, isMissing, image]);

  useLayoutEffect(() => {
    const { current: element } = image;
    if (!usesCache || isMissing || !element) return;
    let release = () => {};
    let stopWaiting = () => {};
    const load = () => {
      const reference = cache.acquire(url);
      release = reference.release;
      reference.source.then(setLoaded, (failure) => {
        const isAborted = failure instanceof HttpError && failure.kind === 'receiveTimeout';
        if (isAborted) stopWaiting = onNearViewport(element, load);
        else setMissing(true);
      });
    };
    if (cache.findLoaded(url)) load();
    else stopWaiting = onNearViewport(element, load);
    return () => {
      stopWaiting();
      release();
    };
  }, [url, usesCache, isMissing, image, cache]);

  return {
    source: isMissing ? undefined : usesCache ? loaded : url,
    isMissing,
    onFailure: () => (usesCache ? setMissing(true) : setUsesCache(true)),
  };
}
