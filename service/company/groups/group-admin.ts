/*
 * Holds what an admin can do to a group: answer requests, invite, dismiss, promote, demote and
 * archive. Each action checks its conditions before it changes the group's shared sets, so a
 * refused action leaves the group as it was. `changeGroup` asks for an instance of this class
 * instead of a group, which makes the admin check in the constructor a precondition of editing.
 */
import type { Person } from '../people/person';
import { RuleViolation } from '../rule-violation';
import type { Group } from './group';
import { isAdmin, removeMember } from './membership';

/** The actions of group admins. The constructor throws if the person isn't an admin of the group. */
export class GroupAdmin {
  constructor(
    readonly group: Group,
    private readonly admin: Person,
  ) {
    if (!isAdmin(group, admin)) throw new RuleViolation('Only the group’s admins can do that.');
  }

  decideJoinRequest(id: number, isWelcome: boolean): void {
    const { joinRequests, members } = this.group;
    // `delete` returns false if the id is gone, so a second answer to the same request is refused.
    if (!joinRequests.delete(id)) throw new RuleViolation('Somebody has answered this request.');
    if (isWelcome) members.add(id);
  }

  invite(ids: readonly number[]): void {
    if (ids.length === 0) throw new RuleViolation('Please choose whom to invite.');
    if (this.group.isArchived) throw new RuleViolation('This group is closed for good.');
    for (const id of ids) {
      // Invited people become members at once, without accepting. Their open request would be
      // pointless then, so it is dropped.
      this.group.members.add(id);
      this.group.joinRequests.delete(id);
    }
  }

  dismiss(id: number): void {
    if (this.group.type === 'default') throw new RuleViolation('Everybody belongs to this group.');
    if (id === this.admin.id) throw new RuleViolation('To go yourself, leave the group.');
    this.requireMember(id);
    removeMember(this.group, id);
  }

  promote(id: number): void {
    // Keeps the rule that admins are members too.
    this.requireMember(id);
    this.group.admins.add(id);
  }

  demote(id: number): void {
    this.requireMember(id);
    const { admins } = this.group;
    // With admins 4 and 9, demoting 9 works, but demoting 4 afterwards throws. For a member who
    // isn't an admin, nothing happens.
    if (admins.has(id) && admins.size === 1) throw new RuleViolation('A group needs an admin.');
    admins.delete(id);
  }

  archive(): void {
    if (this.group.type === 'default') throw new RuleViolation('Everybody needs this group.');
    this.group.isArchived = true;
  }

  private requireMember(id: number): void {
    if (!this.group.members.has(id)) throw new RuleViolation('This person has left the group.');
  }
}
