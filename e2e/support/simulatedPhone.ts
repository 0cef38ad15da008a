import { readFileSync } from 'node:fs';
import { extname } from 'node:path';
import type { Page } from '@playwright/test';
import { Keychain } from './keychain';
import { PhoneFiles } from './phoneFiles';
import { CAPACITOR_SOURCE, listPhonePlugins } from './phonePlugins';
import { WebViews } from './webViews';

interface Call {
  readonly callbackId: string;
  readonly pluginId: string;
  readonly methodName: string;
  readonly options: Readonly<Record<string, unknown>>;
}

interface HttpCall {
  readonly url: string;
  readonly method: string;
  readonly headers: Readonly<Record<string, string>>;
  readonly data?: string;
  /** "file": the data is Base64. */
  readonly dataType?: 'file';
  readonly responseType: 'blob' | 'text';
}

/**
 * Calls that open a native view above the app. On iOS, they never return while a web view is open.
 */
const callsThatNeedScreen = [
  'Browser.open',
  'Camera.getPhoto',
  'Camera.pickImages',
  'FilePicker.pickFiles',
  'FilePicker.pickVideos',
  'FileViewer.openDocumentFromLocalPath',
];

const BACKEND_URL = 'https://teams-testing.morvane.example';

/**
 * Simulates a phone. It serves the files of the app, implements Capacitor's native bridge, and
 * rejects calls that the Android plugins don't support.
 */
export class SimulatedPhone {
  readonly calls: Call[] = [];
  readonly keychain = new Keychain();
  readonly webViews = new WebViews();
  readonly files = new PhoneFiles();
  private readonly preferences = new Map<string, string>();
  /** The link that started the app, until the app listens for links. */
  private unopenedLink: string | undefined;

  constructor(
    private readonly page: Page,
    private readonly localBackendUrl: string,
    private readonly kind: 'android' | 'ios' = 'android',
  ) {
    this.webViews.isFading = kind === 'ios';
  }

  /** @param link starts the app, as after a tap in an email */
  async openApp(link?: string): Promise<void> {
    const { page } = this;
    this.pluginReplies['App.getLaunchUrl'] = () => link && { url: link };
    this.unopenedLink = link;
    await page.route('https://localhost/**', (route) => {
      const { pathname } = new URL(route.request().url());
      return route.fulfill({ path: `dist/web${extname(pathname) ? pathname : '/index.html'}` });
    });
    await page.route(`${BACKEND_URL}/**`, async (route) => {
      const url = this.toLocalUrl(route.request().url());
      await route.fulfill({ response: await route.fetch({ url }) });
    });
    await page.exposeFunction('callPhone', (call: Call | string) =>
      this.handlePluginCall(typeof call === 'string' ? JSON.parse(call) : call),
    );
    const bridge =
      this.kind === 'ios' ? 'webkit = { messageHandlers: { bridge } }' : 'androidBridge = bridge';
    const content = `
      window.Capacitor = { Plugins: {}, PluginHeaders: ${JSON.stringify(listPhonePlugins())} };
      const bridge = {
        postMessage: (call) => callPhone(call).then((reply) => Capacitor.fromNative(reply)),
      };
      window.${bridge};
      ${readFileSync(`${CAPACITOR_SOURCE}/assets/native-bridge.js`, 'utf8')}`;
    await page.addInitScript({ content });
    await page.goto('https://localhost/');
  }

  /** Returns the options of all calls of a method: `callsOf('Camera.getPhoto')`. */
  callsOf(method: string) {
    const calls = this.calls.filter((call) => `${call.pluginId}.${call.methodName}` === method);
    return calls.map(({ options }) => options);
  }

  async notifyListeners(pluginId: string, eventName: string, data: object): Promise<void> {
    const listeners = this.calls.filter(
      (call) => call.pluginId === pluginId && call.options.eventName === eventName,
    );
    for (const { callbackId } of listeners) {
      const reply = { callbackId, success: true, data };
      await this.page.evaluate(`Capacitor.fromNative(${JSON.stringify(reply)})`);
    }
  }

  async tapNotification(link: string): Promise<void> {
    const notification = { id: link, data: { action_link: link } };
    await this.notifyListeners('FirebaseMessaging', 'notificationActionPerformed', {
      notification,
    });
  }

  /** Android notifies both the listeners of the plugin and the page. */
  async pressBack(): Promise<void> {
    await this.notifyListeners('App', 'backButton', { canGoBack: true });
    await this.page.evaluate(`Capacitor.triggerEvent('backbutton', 'document')`);
  }

  private async handlePluginCall({ callbackId, ...call }: Call): Promise<object> {
    this.calls.push({ callbackId, ...call });
    if (call.methodName === 'addListener') {
      const url = call.options.eventName === 'appUrlOpen' && this.unopenedLink;
      // Listeners are called only when there is an event.
      if (!url) return {};
      this.unopenedLink = undefined;
      return { callbackId, success: true, data: { url } };
    }
    const name = `${call.pluginId}.${call.methodName}`;
    const isIgnored =
      this.kind === 'ios' && callsThatNeedScreen.includes(name) && this.webViews.hasOpenViews;
    if (isIgnored) return new Promise(() => {});
    const response = this.pluginReplies[name];
    try {
      const data = (await response?.(call.options as never)) ?? {};
      return { callbackId, success: true, data };
    } catch (error) {
      return { callbackId, success: false, error: { message: (error as Error).message } };
    }
  }

  /** The replies to plugin calls. Tests can replace them to simulate the user. */
  readonly pluginReplies: Record<string, (options: never) => unknown> = {
    'App.getInfo': () => ({
      id: 'com.morvane.teams',
      name: 'Tavrin',
      version: '1.0.0',
      build: '1',
    }),
    'Camera.requestPermissions': () => ({ camera: 'granted', photos: 'limited' }),
    'CapacitorHttp.request': (call: HttpCall) => this.sendHttpRequest(call),
    'Device.getId': () => ({ identifier: '4f2a' }),
    'FirebaseMessaging.getToken': () => ({ token: 'push-token' }),
    'FirebaseMessaging.requestPermissions': () => ({ receive: 'granted' }),
    'FirebaseRemoteConfig.getString': async ({ key }: { key: string }) => {
      const remoteConfig = await fetch(`${this.localBackendUrl}/config/remote.json`);
      return { value: String((await remoteConfig.json())[key]) };
    },
    'CapgoInAppBrowser.clearAllCookies': () => this.clearWebsiteData(),
    'Network.getStatus': () => ({ connected: true, connectionType: 'wifi' }),
    'Preferences.get': ({ key }: { key: string }) => ({ value: this.preferences.get(key) }),
    'Preferences.keys': () => ({ keys: [...this.preferences.keys()] }),
    'Preferences.remove': ({ key }: { key: string }) => void this.preferences.delete(key),
    'Preferences.set': ({ key, value }: { key: string; value: string }) =>
      void this.preferences.set(key, value),
    ...this.files.replies,
    ...this.keychain.replies,
    ...this.webViews.replies,
  };

  /** Clears the storage of the app, too, because our patched plugin treats the app as a website. */
  private async clearWebsiteData(): Promise<void> {
    const browser = await this.page.context().newCDPSession(this.page);
    const storageTypes = 'indexeddb,local_storage';
    await browser.send('Storage.clearDataForOrigin', { origin: 'https://localhost', storageTypes });
    await browser.detach();
  }

  /** Simulates the native HTTP client, which has no CORS restrictions. */
  private async sendHttpRequest({
    url,
    data,
    dataType,
    responseType,
    ...call
  }: HttpCall): Promise<object> {
    const body = data && dataType === 'file' ? Buffer.from(data, 'base64') : data;
    const reply = await fetch(this.toLocalUrl(url), { ...call, body, redirect: 'manual' });
    const headers = Object.fromEntries(reply.headers);
    const content = Buffer.from(await reply.arrayBuffer());
    const isFile = responseType === 'blob';
    // Replies contain the URL of the local backend.
    const text = content.toString().replaceAll(this.localBackendUrl, BACKEND_URL);
    const parsedBody = text && headers['content-type']?.includes('json') ? JSON.parse(text) : text;
    return {
      status: reply.status,
      headers,
      data: isFile ? content.toString('base64') : parsedBody,
    };
  }

  private toLocalUrl(url: string): string {
    return url.replace(BACKEND_URL, this.localBackendUrl);
  }
}
