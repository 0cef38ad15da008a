import type { MessageKey } from '#/messages/messageTable';
import type { ProfileUserEntity, UserProfileDetailEntity } from '#/models/profile/records';
import { formatServerDate } from '#/views/format/dates';

/** Something that people show or hide, under the name of the switch for it. */
interface PersonalDetail {
  readonly visibility: keyof UserProfileDetailEntity &
    ('birthdateVisibility' | 'primaryMobileVisibility' | 'joindateVisibility');
  readonly label: MessageKey;
  /** Blank where the company doesn't know it. */
  readonly getText: (person: ProfileUserEntity) => string;
  /** Colleagues never see it. */
  readonly isPrivate?: boolean;
}

export const birthday: PersonalDetail = {
  visibility: 'birthdateVisibility',
  label: 'birthday',
  getText: ({ employeeBirthdate }) => formatServerDate(employeeBirthdate, 'MMMM dd'),
};

export const phone: PersonalDetail = {
  visibility: 'primaryMobileVisibility',
  label: 'phone_number',
  getText: ({ employeePrimaryMobile }) => employeePrimaryMobile,
  isPrivate: true,
};

export const joiningDay: PersonalDetail = {
  visibility: 'joindateVisibility',
  label: 'work_anniversary',
  getText: ({ employeeJoindate }) => formatServerDate(employeeJoindate, 'MMMM dd, yyyy'),
};

/** Whether it stands in a profile. People see of their own also what the company doesn't know. */
export function isShown(particular: PersonalDetail, person: ProfileUserEntity, isOwn: boolean) {
  const isVisible = person.details[particular.visibility] === 1;
  return isVisible && (isOwn || (!particular.isPrivate && particular.getText(person) !== ''));
}
