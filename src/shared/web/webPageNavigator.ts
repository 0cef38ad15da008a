import type { AppRouteInfo } from '#/models/navigation';

/** What a web page inside the app needs of the app's navigator. */
export interface WebPageNavigator {
  pop(): unknown;
  push(page: AppRouteInfo): unknown;
  replaceAll(pages: readonly AppRouteInfo[]): void;
  /** Closes pages down to the nearest one of this kind; says whether there was one. */
  popUntil(variant: AppRouteInfo['variant']): boolean;
  /** Calls `ask` when the user goes back, and leaves the page open. Gives the way to stop that. */
  beforeBack(ask: () => void): () => void;
}
