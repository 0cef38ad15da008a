import type { FunctionComponent } from 'react';
import { single } from '#/core/locator/services';
import type { MessageKey } from '#/messages/table';
import type { Permission } from '#/models/access/may';
import type { AnswerTo } from '#/models/answers';
import type { AppRouteInfo } from '#/models/navigation';

/** Start-up is drawn by the app itself, before anything else can be opened. */
export type PageName = Exclude<AppRouteInfo['variant'], 'branding'>;
type RouteTo<V extends PageName> = Extract<AppRouteInfo, { readonly variant: V }>;

/**
 * Closes this page or sheet and no other, with its answer. Returns whether it has closed: a page on which
 * another one lies goes together with that.
 */
export type Close<Answer = undefined> = (
  ...answer: [Answer] extends [undefined] ? [] : [answer?: Answer]
) => boolean;

/** What a page gets: the values of its route, and the way to close. */
export type PageProps<V extends PageName> = RouteTo<V> & {
  readonly close: Close<AnswerTo<RouteTo<V>>>;
};

/** A view whose code is fetched when it is first shown. */
export interface Lazy<View> {
  readonly load: () => Promise<View>;
  /** What was loaded before. */
  loaded?: View;
}

interface PageEntry<V extends PageName> {
  /** What usage reports call the page. */
  readonly name: string;
  readonly page: Lazy<FunctionComponent<PageProps<V>>>;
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
export type Address = string | Readonly<Record<string, object>>;

type Steps<A> = A extends `${infer Step}/${infer Rest}` ? Step | Steps<Rest> : A;
type NamesIn<A> =
  Steps<A> extends infer Step ? (Step extends `${string}:${infer Name}` ? Name : never) : never;
type TextsOf<R> = { [K in keyof R]: R[K] extends string ? K : never }[keyof R];
type Fitting<A, R> = [NamesIn<A>] extends [TextsOf<R>]
  ? unknown
  : 'names a value that the route lacks';
type AddressOf<A, R> = A extends string
  ? Fitting<A, R>
  : { readonly [Each in keyof A]: Partial<R> & Fitting<Each, R> };
type Checked<T> = {
  readonly [V in keyof T]: V extends PageName
    ? {
        readonly address?: T[V] extends { address: infer A } ? AddressOf<A, RouteTo<V>> : undefined;
      }
    : 'is no route';
};

export type PageTable = {
  readonly [V in PageName]: PageEntry<V> & { readonly address?: Address };
};

/** Declares the pages that a feature brings. The compiler compares each with its route. */
export const pages = <const T extends Partial<PageTable>>(table: T & Checked<T>): T => table;

export async function fetchView<View>(view: Lazy<View>): Promise<View> {
  view.loaded ??= await view.load();
  return view.loaded;
}

/** `page: lazily(() => import('./HelpPage'), 'HelpPage')` */
export const lazily = <Module, Name extends keyof Module>(
  load: () => Promise<Module>,
  name: Name,
): Lazy<Module[Name]> => ({ load: async () => (await load())[name] });

/** Which page stands behind each route. The app fills it with what its features bring. */
export const pageTable = single((): Partial<PageTable> => ({}));

export function entryOf({ variant }: AppRouteInfo): PageTable[PageName] | undefined {
  return variant === 'branding' ? undefined : pageTable()[variant];
}
