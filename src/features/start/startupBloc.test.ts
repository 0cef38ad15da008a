/*
 * Drives the startup bloc with fake timers and an in-memory backend, and checks the page stack,
 * the popup and the last state. The tests don't await the event, because an open dialog holds the
 * start up until it is closed. Advancing the timers instead lets the start run as far as it can.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { appInfoService } from '#/core/config/appInfoService';
import { remoteConfigValues } from '#/core/config/remoteConfigValues';
import { RemoteException, RemoteExceptionKind } from '#/core/failures/remoteException';
import { MemoryBackend } from '#/core/network/memoryBackend';
import { preferences } from '#/core/preferences/preferences';
import { AppRouteInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
import { FetchRemoteConfig, StartupBloc, StartupFailed } from './startupBloc';

beforeEach(() => {
  vi.useFakeTimers();
  new MemoryBackend({});
});
afterEach(() => vi.useRealTimers());

it("uses the stored configuration if the remote one can't be loaded, and starts only once", async () => {
  const fetch = vi.spyOn(remoteConfigValues(), 'fetch').mockRejectedValue(new Error('Lost'));
  const service = appInfoService();
  // Build 1 equals the minimum 1 and is below the current version 2, so the forced dialog is
  // skipped and the optional one appears once.
  service.packageInfo = { ...service.packageInfo, buildNumber: '1' };
  await preferences().set('min_version', '1');
  await preferences().set('current_version', '2');
  const leave = vi.spyOn(appNavigator(), 'replace');

  const bloc = new StartupBloc(async () => {});
  void bloc.add(new FetchRemoteConfig());
  // Arrives while the first run is still going on and is dropped, which is why the fetch and the
  // replacement are each counted once below.
  void bloc.add(new FetchRemoteConfig());
  await vi.runAllTimersAsync();
  expect(appNavigator().popups.top?.info.variant).toBe('alertDialog');
  expect(pages()).toEqual(['branding']);
  // The start is waiting for this dialog to close; only then does it go on to the login page.
  appNavigator().pop();
  await vi.runAllTimersAsync();
  expect(pages()).toEqual(['login']);
  expect(fetch).toHaveBeenCalledTimes(1);
  expect(leave).toHaveBeenCalledTimes(1);
});

it("can be retried if the signed-in user couldn't be loaded", async () => {
  await preferences().set('isLoggedIn', true);
  // Only the first call rejects. The second one returns undefined, which the bloc awaits like a
  // finished promise.
  const openMainPage = vi
    .fn<() => Promise<void>>()
    .mockRejectedValueOnce(new RemoteException(RemoteExceptionKind.serverDefined));
  const bloc = new StartupBloc(openMainPage);
  void bloc.add(new FetchRemoteConfig());
  await vi.runAllTimersAsync();
  expect(bloc.state).toBeInstanceOf(StartupFailed);
  expect(bloc.state).toHaveProperty('message', 'Something went wrong (UE-02)');
  // Has an effect only because the bloc accepts events again after a failed run.
  void bloc.add(new FetchRemoteConfig());
  await vi.runAllTimersAsync();
  expect(bloc.state).not.toBeInstanceOf(StartupFailed);
  expect(openMainPage).toHaveBeenCalledTimes(2);
});

it('keeps the welcome page if the session ends during the start', async () => {
  const bloc = new StartupBloc(async () => {});
  void bloc.add(new FetchRemoteConfig());
  appNavigator().replaceAll([AppRouteInfo.login()]);
  // Keeps the page object itself, so that `toBe` below also notices if an equal login page has
  // taken its place.
  const [welcomePage] = appNavigator().root.pages.value;
  await vi.runAllTimersAsync();
  expect(appNavigator().root.pages.value).toHaveLength(1);
  expect(appNavigator().root.pages.value[0]).toBe(welcomePage);
});

const pages = () => appNavigator().root.pages.value.map(({ route }) => route.variant);
