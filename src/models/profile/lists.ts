import { enumeration, type MemberOf } from '#/core/records/enumeration';

/** The lists by which people describe themselves, under the names that the service has for them. */
export const ProfileList = enumeration('ProfileList', ['skills', 'langauage', 'interest']);
export type ProfileList = MemberOf<typeof ProfileList>;
