import { createContext, use, useEffect } from 'react';

/**
 * Resolves to whether the user may leave the page. `isBack` is `false` if the user taps beside a
 * sheet.
 */
export type LeaveGuard = (isBack: boolean) => Promise<boolean>;

interface PageContextValue {
  /** Does the same as the phone's back button. */
  readonly goBack: () => void;
  readonly setTitle: (title: string) => void;
  /**
   * Sets a function that can ask the user to confirm before leaving the page. Returns a function
   * that removes it.
   */
  readonly setLeaveGuard: (guard: LeaveGuard) => () => void;
  /**
   * Whether the page is open and not covered. After a late response, only such a page may open
   * another one.
   */
  readonly isTopEntry: () => boolean;
  /** Whether the view is inside a sheet, which may be only as high as its content. */
  readonly isSheet?: boolean;
}

/** The page or sheet that contains the view. */
export const PageContext = createContext<PageContextValue>({
  goBack() {},
  setTitle() {},
  setLeaveGuard: () => () => {},
  isTopEntry: () => true,
});

/** Sets the title of the page in the browser. */
export function usePageTitle(title: string): void {
  const { setTitle } = use(PageContext);
  useEffect(() => setTitle(title), [setTitle, title]);
}
