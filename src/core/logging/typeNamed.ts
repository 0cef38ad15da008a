import { AppLogger } from './appLogger';

/** An object that writes its log lines under the name of its own type. */
export abstract class TypeNamed {
  get name(): string {
    return this.constructor.name;
  }

  protected logInfo(message: unknown): void {
    AppLogger.info(message, this.name);
  }

  protected logError(message: unknown, error?: unknown): void {
    AppLogger.error(message, { name: this.name, error });
  }
}
