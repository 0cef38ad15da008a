import type { FirebaseCrashlyticsPlugin, StackFrame } from '@capacitor-firebase/crashlytics';
import { nativePlugin } from './nativePlugin';

/**
 * Reports crashes and errors on phones to Firebase. Does nothing in builds without Firebase keys.
 */
interface CrashReports {
  start(): Promise<void>;
  record(error: unknown): Promise<void>;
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

/** Parses both formats of browsers: "at name (file:line:column)" and "name@file:line:column". */
function parseStackFrames(stack: string): StackFrame[] {
  return stack.split('\n').flatMap((line) => {
    const frame = line.trim().replace(/^at /, '');
    const [, functionName, fileName, lineNumber] =
      /^(.*?)(?: \(|@|^)([^(@]+):(\d+):\d+\)?$/.exec(frame) ?? [];
    return fileName ? [{ functionName, fileName, lineNumber: Number(lineNumber) }] : [];
  });
}
