import { singleton } from '#/core/locator/services';
import { createQueue } from '#/platform/createQueue';
import { type ObjectFiles, openObjectFiles } from '#/platform/objectFiles';
import { LocalUserData } from './localUserData';
import { readObject, writeObject } from './storedObject';

/**
 * Stores the details of the signed-in user, so that the app has them at the start before it loads
 * them.
 */
export class LocalObjectStore {
  private readonly runInOrder = createQueue();
  /** The user that was stored last. It can be read before the device has stored it. */
  #cachedUsers: readonly LocalUserData[] | undefined;

  constructor(private readonly users: ObjectFiles) {}

  /** Does nothing if the user has no id. */
  putUserDetails(user: LocalUserData): Promise<void> {
    const id = user.employeeUserId;
    if (!id) return Promise.resolve();
    this.#cachedUsers = [user];
    return this.runInOrder(async () => {
      await this.users.clear();
      await this.users.put(id, writeObject(LocalUserData, user));
    });
  }

  /**
   * Returns the stored user, or an empty list if there is none or if it can't be decoded. The app
   * then loads the user from the backend.
   */
  async listUserDetails(): Promise<readonly LocalUserData[]> {
    return this.#cachedUsers ?? this.runInOrder(() => this.#read());
  }

  async #read(): Promise<readonly LocalUserData[]> {
    const storedIds = await this.users.list();
    try {
      return storedIds.map((bytes) => readObject(LocalUserData, bytes));
    } catch {
      return [];
    }
  }

  clearUserDetails(): Promise<void> {
    this.#cachedUsers = [];
    return this.runInOrder(() => this.users.clear());
  }
}

export const localObjectStore = singleton(
  () => new LocalObjectStore(openObjectFiles('LocalUserData')),
);
