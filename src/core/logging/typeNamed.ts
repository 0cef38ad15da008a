import { AppLogger } from './appLogger';

/** A base class for objects that log under the name of their class. */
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
