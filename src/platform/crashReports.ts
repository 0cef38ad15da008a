import type { FirebaseCrashlyticsPlugin, StackFrame } from '@capacitor-firebase/crashlytics';
import { nativePlugin } from './nativePlugin';

/** Where the makers of the app learn what went wrong on phones. Without its keys it does nothing. */
interface CrashReports {
  start(): Promise<void>;
  record(error: unknown): Promise<void>;
  /** Whose phone it is, with details that help to find the cause. */
  identify(userId: string, details: Readonly<Record<string, string>>): Promise<void>;
}

export function createCrashReports(): CrashReports {
  const plugin = nativePlugin<FirebaseCrashlyticsPlugin>('FirebaseCrashlytics');
  return plugin
    ? createFirebaseReports(plugin)
    : { start: doNothing, record: doNothing, identify: doNothing };
}

const doNothing = async () => {};

const createFirebaseReports = (plugin: FirebaseCrashlyticsPlugin): CrashReports => ({
  start: () => plugin.setEnabled({ enabled: true }),
  record: (error) =>
    plugin.recordException({
      message: String(error),
      stacktrace: error instanceof Error ? parseStackFrames(error.stack ?? '') : undefined,
    }),
  async identify(userId, details) {
    await plugin.setUserId({ userId });
    for (const [key, value] of Object.entries(details)) {
      await plugin.setCustomKey({ key, value, type: 'string' });
    }
  },
});

/** Browsers write "at name (file:line:column)", or "name@file:line:column". */
function parseStackFrames(stack: string): StackFrame[] {
  return stack.split('\n').flatMap((line) => {
    const frame = line.trim().replace(/^at /, '');
    const [, functionName, fileName, lineNumber] =
      /^(.*?)(?: \(|@|^)([^(@]+):(\d+):\d+\)?$/.exec(frame) ?? [];
    return fileName ? [{ functionName, fileName, lineNumber: Number(lineNumber) }] : [];
  });
}
