import { createContext, use, useEffect } from 'react';

/** Says whether the user may leave: by going back, or by putting a sheet away with a tap beside it. */
export type LeaveGuard = (isBack: boolean) => Promise<boolean>;

interface PageContextValue {
  /** Leaves the page as the phone's back button does. */
  readonly goBack: () => void;
  readonly setTitle: (title: string) => void;
  /** Has the page or sheet ask before the user leaves it. Returns a function that takes this back. */
  readonly setLeaveGuard: (guard: LeaveGuard) => () => void;
  /** Nothing has opened above it, and it has not closed: what comes late may still open something. */
  readonly isTopEntry: () => boolean;
  /** It stands in a sheet, which may be only as high as its content. */
  readonly isSheet?: boolean;
}

/** What the bars of a page can do with the page or the sheet that they stand in. */
export const PageContext = createContext<PageContextValue>({
  goBack() {},
  setTitle() {},
  setLeaveGuard: () => () => {},
  isTopEntry: () => true,
});

/** What the page is called in the browser's title and in its list of visited pages. */
export function usePageTitle(title: string): void {
  const { setTitle } = use(PageContext);
  useEffect(() => setTitle(title), [setTitle, title]);
}
