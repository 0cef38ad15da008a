type Properties = Readonly<Record<string, unknown>>;

/** What people do in the app, as its makers' analytics service takes it. */
export interface ProductAnalytics {
  isFeatureEnabled(flag: string): Promise<boolean>;
  reloadFeatureFlags(): Promise<void>;
  enable(): void;
  disable(): void;
  /** Goes with every later event. */
  setContext(context: Properties): void;
  alias(alias: string): Promise<void>;
  identify(userId: string, properties: Properties): Promise<void>;
  capture(event: string, properties?: Properties): Promise<void>;
  screen(name: string): Promise<void>;
  /** Forgets the user. */
  reset(): void;
}

interface Project {
  /** Without a key nothing is sent and no feature is on. */
  readonly key: string;
  readonly host: string;
  /** Stands for the user until there is one. */
  readonly deviceId: string;
}

/** Many companies' networks keep such services out without a word. In milliseconds. */
const REQUEST_TIMEOUT_MS = 10_000;

/** Talks to the service directly: its own library is larger than this app's first page. */
export function createProductAnalytics(project: Project): ProductAnalytics {
  const anonymous = project.deviceId || 'unknown device';
  let user = anonymous;
  let isEnabled = true;
  let context: Properties = {};
  let screenName: string | undefined;
  let flags: Promise<ReadonlySet<string>> | undefined;

  const post = (path: string, body: Properties) =>
    fetch(`${project.host}${path}`, {
      method: 'POST',
      headers: { 'content-type': 'application/json' },
      body: JSON.stringify({ api_key: project.key, distinct_id: user, ...body }),
      // An event of the last second still leaves when the page closes.
      keepalive: true,
      signal: AbortSignal.timeout(REQUEST_TIMEOUT_MS),
    });

  async function capture(event: string, properties: Properties = {}): Promise<void> {
    if (!project.key || !isEnabled) return;
    const screen = screenName && { $screen_name: screenName };
    const timestamp = new Date().toISOString();
    await post('/i/v0/e/', {
      event,
      timestamp,
      properties: { ...context, ...screen, ...properties },
    });
  }

  async function loadFlags(): Promise<ReadonlySet<string>> {
    if (!project.key) return new Set();
    const reply = await post('/flags?v=2', {});
    const all = (await reply.json()).flags as Readonly<Record<string, { enabled: boolean }>>;
    return new Set(Object.keys(all).filter((flag) => all[flag]?.enabled));
  }

  return {
    async isFeatureEnabled(flag) {
      flags ??= loadFlags();
      return (await flags).has(flag);
    },
    async reloadFeatureFlags() {
      flags = loadFlags();
      await flags;
    },
    enable() {
      isEnabled = true;
    },
    disable() {
      isEnabled = false;
    },
    setContext(input) {
      context = input;
    },
    alias: (alias) => capture('$create_alias', { alias }),
    async identify(userId, properties) {
      const before = user;
      user = userId || anonymous;
      await capture('$identify', { $anon_distinct_id: before, $set: properties });
    },
    capture,
    async screen(name) {
      screenName = name;
      await capture('$screen');
    },
    reset() {
      user = anonymous;
    },
  };
}
