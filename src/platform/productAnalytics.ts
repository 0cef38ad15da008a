type Properties = Readonly<Record<string, unknown>>;

export interface ProductAnalytics {
  isFeatureEnabled(flag: string): Promise<boolean>;
  reloadFeatureFlags(): Promise<void>;
  enable(): void;
  disable(): void;
  /** Sets properties that are added to all later events. */
  setContext(context: Properties): void;
  alias(alias: string): Promise<void>;
  identify(userId: string, properties: Properties): Promise<void>;
  capture(event: string, properties?: Properties): Promise<void>;
  screen(name: string): Promise<void>;
  /** Sends later events without the user's id. */
  reset(): void;
}

interface Project {
  /** Without a key, no events are sent and all features are off. */
  readonly key: string;
  readonly host: string;
  /** Identifies the user until they sign in. */
  readonly deviceId: string;
}

/** Many company networks block analytics services without an error. */
const REQUEST_TIMEOUT_MS = 10_000;

/** Uses the HTTP API, because the service's library is larger than the first page of the app. */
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
      // Sends the event even if the page closes.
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
    const entries = (await reply.json()).flags as Readonly<Record<string, { enabled: boolean }>>;
    return new Set(Object.keys(entries).filter((flag) => entries[flag]?.enabled));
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
      const previousUser = user;
      user = userId || anonymous;
      await capture('$identify', { $anon_distinct_id: previousUser, $set: properties });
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
