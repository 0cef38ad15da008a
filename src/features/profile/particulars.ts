import type { MessageKey } from '#/messages/table';
import type { ProfileUserEntity, UserProfileDetailEntity } from '#/models/profile/records';
import { formatServerDate } from '#/views/format/dates';

/** Something that people show or hide, under the name of the switch for it. */
interface Particular {
  readonly visibility: keyof UserProfileDetailEntity &
    ('birthdateVisibility' | 'primaryMobileVisibility' | 'joindateVisibility');
  readonly label: MessageKey;
  /** Blank where the company doesn't know it. */
  readonly textOf: (person: ProfileUserEntity) => string;
  /** Colleagues never see it. */
  readonly isPrivate?: boolean;
}

export const birthday: Particular = {
  visibility: 'birthdateVisibility',
  label: 'birthday',
  textOf: ({ employeeBirthdate }) => formatServerDate(employeeBirthdate, 'MMMM dd'),
};

export const phone: Particular = {
  visibility: 'primaryMobileVisibility',
  label: 'phone_number',
  textOf: ({ employeePrimaryMobile }) => employeePrimaryMobile,
  isPrivate: true,
};

export const firstDay: Particular = {
  visibility: 'joindateVisibility',
  label: 'work_anniversary',
  textOf: ({ employeeJoindate }) => formatServerDate(employeeJoindate, 'MMMM dd, yyyy'),
};

/** Whether it stands in a profile. People see of their own also what the company doesn't know. */
export function isShown(particular: Particular, person: ProfileUserEntity, isOwn: boolean) {
  const isVisible = person.details[particular.visibility] === 1;
  return isVisible && (isOwn || (!particular.isPrivate && particular.textOf(person) !== ''));
}
