import { createContext, use, useEffect, useEffectEvent } from 'react';
import type { OpenPage } from './pageStack';

/** The page around a view. */
export const OpenPageContext = createContext<OpenPage | undefined>(undefined);

/**
 * What a page tells whoever opened it, however it closes: by its arrow, the phone's or the browser's
 * way back, or a swipe. Only a result given to `pop` takes its place.
 *
 *     useAnswer(() => ({ chosen: bloc.state.chosen }));
 */
export function useAnswer(answer: () => unknown): void {
  const page = use(OpenPageContext);
  const ownAnswer = useEffectEvent(answer);
  useEffect(() => {
    if (page) page.ownAnswer = () => ownAnswer();
  }, [page]);
}
