import { enumeration, type MemberOf } from '#/core/records/enumeration';

/** The lists in a profile. The names, including the misspelled one, are those of the backend. */
export const ProfileList = enumeration('ProfileList', ['skills', 'langauage', 'interest']);
export type ProfileList = MemberOf<typeof ProfileList>;
