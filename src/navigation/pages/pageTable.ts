import type { FunctionComponent } from 'react';
import { singleton } from '#/core/locator/services';
import type { MessageKey } from '#/messages/messageTable';
import type { Permission } from '#/models/access/permissions';
import type { AppRouteInfo } from '#/models/navigation';
import type { RouteResult } from '#/models/routeResult';

/** Start-up is drawn by the app itself, before anything else can be opened. */
export type PageName = Exclude<AppRouteInfo['variant'], 'branding'>;
type RouteOf<V extends PageName> = Extract<AppRouteInfo, { readonly variant: V }>;

/**
 * Closes this page or sheet and no other, with its answer. Returns whether it has closed: a page on which
 * another one lies goes together with that.
 */
export type CloseFunction<Answer = undefined> = (
  ...answer: [Answer] extends [undefined] ? [] : [answer?: Answer]
) => boolean;

/** What a page gets: the values of its route, and the way to close. */
export type PageProps<V extends PageName> = RouteOf<V> & {
  readonly close: CloseFunction<RouteResult<RouteOf<V>>>;
};

/** A view whose code is fetched when it is first shown. */
export interface LazyModule<View> {
  readonly load: () => Promise<View>;
  /** What was loaded before. */
  value?: View;
}

interface PageEntry<V extends PageName> {
  /** What usage reports call the page. */
  readonly name: string;
  readonly page: LazyModule<FunctionComponent<PageProps<V>>>;
  /** It opens in a sheet above the current page: as high as the screen, or as its own content. */
  readonly sheet?: 'full' | 'fitting';
  /** Without this permission the page says that it is closed, however it was opened. */
  readonly needs?: Permission;
  /** What the bar of the closed page says. */
  readonly title?: MessageKey;
}

/**
 * Where a page is found, below "/home/": in links, and in the browser's address. ":groupId" stands for
 * that value of the route. A page with several addresses says what each of them fixes; the first one
 * that fits is the page's own:
 *
 *     address: ':groupId/members',
 *     address: { superSaver: { isCouponsAndDeals: false }, couponsDeals: { isCouponsAndDeals: true } },
 */
export type PathPatterns = string | Readonly<Record<string, object>>;

type PathSegments<A> = A extends `${infer Step}/${infer Rest}` ? Step | PathSegments<Rest> : A;
type PathParameters<A> =
  PathSegments<A> extends infer Step
    ? Step extends `${string}:${infer Name}`
      ? Name
      : never
    : never;
type StringFields<R> = { [K in keyof R]: R[K] extends string ? K : never }[keyof R];
type ValidPattern<A, R> = [PathParameters<A>] extends [StringFields<R>]
  ? unknown
  : 'names a value that the route lacks';
type ValidPaths<A, R> = A extends string
  ? ValidPattern<A, R>
  : { readonly [Each in keyof A]: Partial<R> & ValidPattern<Each, R> };
type CheckedEntries<T> = {
  readonly [V in keyof T]: V extends PageName
    ? {
        readonly address?: T[V] extends { address: infer A }
          ? ValidPaths<A, RouteOf<V>>
          : undefined;
      }
    : 'is no route';
};

export type PageTable = {
  readonly [V in PageName]: PageEntry<V> & { readonly address?: PathPatterns };
};

/** Declares the pages that a feature brings. The compiler compares each with its route. */
export const pages = <const T extends Partial<PageTable>>(table: T & CheckedEntries<T>): T => table;

export async function loadView<View>(view: LazyModule<View>): Promise<View> {
  view.value ??= await view.load();
  return view.value;
}

/** `page: lazyView(() => import('./HelpPage'), 'HelpPage')` */
export const lazyView = <Module, Name extends keyof Module>(
  load: () => Promise<Module>,
  name: Name,
): LazyModule<Module[Name]> => ({ load: async () => (await load())[name] });

/** Which page stands behind each route. The app fills it with what its features bring. */
export const pageTable = singleton((): Partial<PageTable> => ({}));

export function pageEntry({ variant }: AppRouteInfo): PageTable[PageName] | undefined {
  return variant === 'branding' ? undefined : pageTable()[variant];
}
