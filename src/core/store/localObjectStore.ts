import { singleton } from '#/core/locator/services';
import { createQueue } from '#/platform/createQueue';
import { type ObjectFiles, openObjectFiles } from '#/platform/objectFiles';
import { LocalUserData } from './localUserData';
import { readObject, writeObject } from './storedObject';

/** Keeps the signed-in user's details between starts, so that the app knows them before it asks. */
export class LocalObjectStore {
  private readonly inOrder = createQueue();
  /** What was last stored: nobody waits for the device to know who is signed in. */
  #known: readonly LocalUserData[] | undefined;

  constructor(private readonly users: ObjectFiles) {}

  /** Replaces the stored user. A record without an id is not kept. */
  putUserDetails(user: LocalUserData): Promise<void> {
    const id = user.employeeUserId;
    if (!id) return Promise.resolve();
    this.#known = [user];
    return this.inOrder(async () => {
      await this.users.clear();
      await this.users.put(id, writeObject(LocalUserData, user));
    });
  }

  /** The stored user, or none. What can't be read any more counts as none: the backend knows it. */
  async listUserDetails(): Promise<readonly LocalUserData[]> {
    return this.#known ?? this.inOrder(() => this.#read());
  }

  async #read(): Promise<readonly LocalUserData[]> {
    const stored = await this.users.list();
    try {
      return stored.map((bytes) => readObject(LocalUserData, bytes));
    } catch {
      return [];
    }
  }

  clearUserDetails(): Promise<void> {
    this.#known = [];
    return this.inOrder(() => this.users.clear());
  }
}

export const localObjectStore = singleton(
  () => new LocalObjectStore(openObjectFiles('LocalUserData')),
);
