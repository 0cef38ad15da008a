import { beforeEach, expect, it, vi } from 'vitest';
import { appInfoService } from '#/core/config/appInfoService';
import { crashReports, usageAnalytics } from '#/core/device';
import { MemoryBackend } from '#/core/network/memoryBackend';
import { preferences } from '#/core/preferences/preferences';
import { AppRouteInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
import { PageStack } from '#/navigation/pageStack';
import { reportCurrentUser } from '../session/reportCurrentUser';
import { reportPageViews } from './pageViews';

const mockReport = () => vi.fn(async () => {});
let identify: ReturnType<typeof mockReport>;
let setUser: ReturnType<typeof mockReport>;
let screen: ReturnType<typeof mockReport>;

beforeEach(() => {
  new MemoryBackend({});
  [identify, setUser, screen] = [mockReport(), mockReport(), mockReport()];
  crashReports.replace({ identify, start: mockReport(), record: mockReport() });
  usageAnalytics.replace({ setUser, screen });
});

it('reports the signed-in user, and only the device after the sign-out', async () => {
  appInfoService().deviceId = 'this phone';
  reportCurrentUser();
  await preferences().set('isLoggedIn', true);
  await preferences().set('userEmail', 'ana@acme.example');
  await preferences().clearSession();
  expect(setUser.mock.calls).toEqual([['this phone'], ['ana@acme.example'], ['this phone']]);
  expect(identify.mock.lastCall).toEqual([
    'this phone',
    { username: '', userType: '', userEmail: '' },
  ]);
});

it('reports each opened page once, including those in tabs', () => {
  reportPageViews();
  const navigator = appNavigator();
  const morePages = new PageStack(AppRouteInfo.morePage());
  navigator.replaceAll([AppRouteInfo.main()]);
  navigator.showTab(new PageStack(AppRouteInfo.feedMainPage()));
  navigator.showTab(morePages);
  morePages.push(AppRouteInfo.seeAllQuickLinksPage());
  void navigator.push(AppRouteInfo.helpCenter());
  navigator.pop();
  expect(screen.mock.calls.flat()).toEqual([
    'BrandingRoute',
    'MainRoute',
    'FeedMainRoute',
    'MoreRoute',
    'SeeAllQuickLinksRoute',
    'HelpRoute',
  ]);
});
