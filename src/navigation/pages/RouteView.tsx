/*
 * Looks up a route in the page table and renders its lazy view, behind an `AccessGate` if the
 * entry needs a permission.
 */
import type { FunctionComponent } from 'react';
import type { AppRouteInfo } from '#/models/navigation';
import { AccessGate } from './AccessGate';
import { LazyView } from './LazyView';
import { type CloseFunction, type LazyModule, pageEntry } from './pageTable';

interface RouteViewProps {
  readonly route: AppRouteInfo;
  readonly close: CloseFunction<never>;
}

/** Renders the view of a route, inside a page or a sheet. */
export function RouteView({ route, close }: RouteViewProps) {
  const entry = pageEntry(route);
  if (!entry) return null;
  // This only creates the element. Loading starts once `LazyView` mounts, so a closed gate fetches
  // no code.
  const view = (
    <LazyView
      view={entry.page as LazyModule<FunctionComponent<object>>}
      props={{ ...route, close }}
    />
  );
  if (!entry.needs) return view;
  return (
    <AccessGate needs={entry.needs} title={entry.title}>
      {view}
    </AccessGate>
  );
}
