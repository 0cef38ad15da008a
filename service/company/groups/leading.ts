/*
 * Wraps a group together with the admin who acts on it, and changes the group's sets directly.
 * Conditions come first in each action and throw `NotPossible`, so nothing is half done when one
 * fails. Membership is the common ground: whoever is promoted, demoted or dismissed has to be a
 * member at that moment.
 */
import { NotPossible } from '../not-possible';
import type { Person } from '../people/person';
import { isAdmin, remove } from './belonging';
import type { Group } from './group';

/** The actions of group admins. The constructor throws if the person isn't an admin of the group. */
export class Leading {
  constructor(
    readonly group: Group,
    private readonly admin: Person,
  ) {
    if (!isAdmin(group, admin)) throw new NotPossible('Only the group’s admins can do that.');
  }

  decide(id: number, isWelcome: boolean): void {
    const { joinRequests, members } = this.group;
    // Removing the request and checking that it existed are one step. A refusal needs nothing
    // more, as the person just stays outside.
    if (!joinRequests.delete(id)) throw new NotPossible('Somebody has answered this request.');
    if (isWelcome) members.add(id);
  }

  invite(ids: readonly number[]): void {
    if (ids.length === 0) throw new NotPossible('Please choose whom to invite.');
    if (this.group.isArchived) throw new NotPossible('This group is closed for good.');
    for (const id of ids) {
      // Inviting a member again is harmless, because a set ignores duplicates.
      this.group.members.add(id);
      this.group.joinRequests.delete(id);
    }
  }

  dismiss(id: number): void {
    if (this.group.type === 'default') throw new NotPossible('Everybody belongs to this group.');
    // Leaving has its own path, `leave`, which appoints a new admin or archives the group if
    // necessary.
    if (id === this.admin.id) throw new NotPossible('To go yourself, leave the group.');
    this.insistOnMember(id);
    remove(this.group, id);
  }

  promote(id: number): void {
    this.insistOnMember(id);
    this.group.admins.add(id);
  }

  demote(id: number): void {
    this.insistOnMember(id);
    const { admins } = this.group;
    // Applies just to the last admin; demoting an ordinary member changes nothing.
    if (admins.has(id) && admins.size === 1) throw new NotPossible('A group needs an admin.');
    admins.delete(id);
  }

  archive(): void {
    if (this.group.type === 'default') throw new NotPossible('Everybody needs this group.');
    this.group.isArchived = true;
  }

  private insistOnMember(id: number): void {
    if (!this.group.members.has(id)) throw new NotPossible('This person has left the group.');
  }
}
