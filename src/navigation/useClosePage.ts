import { use } from 'react';
import { appNavigator } from './appNavigator';
import { OpenPageContext } from './useAnswer';

/**
 * Closes the page around a view once what it has waited for is done. Whoever has left it by then
 * stays where they are: it says whether the page was still there.
 */
export function useClosePage(): (result?: unknown) => boolean {
  const page = use(OpenPageContext);
  return (result) => page !== undefined && appNavigator().close(page, result);
}
