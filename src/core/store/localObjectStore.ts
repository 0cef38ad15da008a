import { single } from '#/core/locator/services';
import { type ObjectFiles, openObjectFiles } from '#/platform/objectFiles';
import { oneAtATime } from '#/platform/oneAtATime';
import { LocalUserData } from './localUserData';
import { readObject, writeObject } from './storedObject';

/** Keeps the signed-in user's details between starts, so that the app knows them before it asks. */
export class LocalObjectStore {
  private readonly inOrder = oneAtATime();

  constructor(private readonly users: ObjectFiles) {}

  /** Replaces the stored user. A record without an id is not kept. */
  putUserDetails(user: LocalUserData): Promise<void> {
    const id = user.employeeUserId;
    if (!id) return Promise.resolve();
    return this.inOrder(async () => {
      await this.users.clear();
      await this.users.put(id, writeObject(LocalUserData, user));
    });
  }

  /** The stored user, or none. What can't be read any more counts as none: the backend knows it. */
  listUserDetails(): Promise<LocalUserData[]> {
    return this.inOrder(async () => {
      const stored = await this.users.list();
      try {
        return stored.map((bytes) => readObject(LocalUserData, bytes));
      } catch {
        return [];
      }
    });
  }

  clearUserDetails(): Promise<void> {
    return this.inOrder(() => this.users.clear());
  }
}

export const localObjectStore = single(
  () => new LocalObjectStore(openObjectFiles('LocalUserData')),
);
