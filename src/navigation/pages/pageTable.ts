import type { FunctionComponent } from 'react';
import { singleton } from '#/core/locator/services';
import type { MessageKey } from '#/messages/messageTable';
import type { Permission } from '#/models/access/permissions';
import type { AppRouteInfo } from '#/models/navigation';
import type { RouteResult } from '#/models/routeResult';

/** All routes except the start-up screen, which the app renders itself. */
export type PageName = Exclude<AppRouteInfo['variant'], 'branding'>;
type RouteOf<V extends PageName> = Extract<AppRouteInfo, { readonly variant: V }>;

/**
 * Closes this page or sheet with a result. Returns whether it has closed now. A covered page closes later,
 * together with the page above it.
 */
export type CloseFunction<Result = undefined> = (
  ...result: [Result] extends [undefined] ? [] : [result?: Result]
) => boolean;

/** The props of a page: the values of its route, and a function that closes it. */
export type PageProps<V extends PageName> = RouteOf<V> & {
  readonly close: CloseFunction<RouteResult<RouteOf<V>>>;
};

/** A view whose code is loaded when it is first rendered. */
export interface LazyModule<View> {
  readonly load: () => Promise<View>;
  value?: View;
}

interface PageEntry<V extends PageName> {
  /** The name of the page in usage reports. */
  readonly name: string;
  readonly page: LazyModule<FunctionComponent<PageProps<V>>>;
  /** Opens the page in a sheet, either as high as the screen or as its content. */
  readonly sheet?: 'full' | 'fitting';
  /** The permission for this page. Without it, users see only a message. */
  readonly needs?: Permission;
  /** The page title for users without the permission. */
  readonly title?: MessageKey;
}

/**
 * The path of a page below "/home/", in links and in the browser's URL. ":groupId" is replaced by that value
 * of the route. If a page has several paths, each one lists the route values that it implies:
 *
 *     path: ':groupId/members',
 *     path: { superSaver: { isCouponsAndDeals: false }, couponsDeals: { isCouponsAndDeals: true } },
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
        readonly path?: T[V] extends { path: infer A } ? ValidPaths<A, RouteOf<V>> : undefined;
      }
    : 'is no route';
};

export type PageTable = {
  readonly [V in PageName]: PageEntry<V> & { readonly path?: PathPatterns };
};

/** Declares the pages of a feature. The compiler checks each of them against its route. */
export const pages = <const T extends Partial<PageTable>>(table: T & CheckedEntries<T>): T => table;

export async function loadView<View>(view: LazyModule<View>): Promise<View> {
  view.value ??= await view.load();
  return view.value;
}

/** Declares a view that is loaded on demand: `page: lazyView(() => import('./HelpPage'), 'HelpPage')` */
export const lazyView = <Module, Name extends keyof Module>(
  load: () => Promise<Module>,
  name: Name,
): LazyModule<Module[Name]> => ({ load: async () => (await load())[name] });

/** The pages of all routes. The app fills this table at start-up. */
export const pageTable = singleton((): Partial<PageTable> => ({}));

export function pageEntry({ variant }: AppRouteInfo): PageTable[PageName] | undefined {
  return variant === 'branding' ? undefined : pageTable()[variant];
}
