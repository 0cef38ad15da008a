import type { MessageKey } from '#/messages/messageTable';
import type { ProfileUserEntity, UserProfileDetailEntity } from '#/models/profile/records';
import { formatServerDate } from '#/views/format/dates';

/** A personal detail that users can hide from their colleagues. */
interface PersonalDetail {
  readonly visibility: keyof UserProfileDetailEntity &
    ('birthdateVisibility' | 'primaryMobileVisibility' | 'joindateVisibility');
  readonly label: MessageKey;
  /** Returns the detail as text. The text is empty if the company doesn't have this information. */
  readonly getText: (person: ProfileUserEntity) => string;
  /** Whether the detail is hidden from colleagues in any case. */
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

/**
 * Whether a detail appears in a profile. In their own profile, users also see shared details
 * without a value.
 */
export function isDetailVisible(detail: PersonalDetail, person: ProfileUserEntity, isOwn: boolean) {
  const isVisible = person.details[detail.visibility] === 1;
  return isVisible && (isOwn || (!detail.isPrivate && detail.getText(person) !== ''));
}
