/*
 * Builds the profile of a person as seen by the user who asks. It combines the person's basic
 * data, the profile that they edit, their place in the ranking and their points. Phone number,
 * birthday and first day depend on the visibility settings, which don't apply to the owner.
 */
import { isoDay } from '#/core/format/dates';
import { DatumUser } from '#/models/profile/replies';
import { createRecord } from '../api/create-reply';
import type { OperationContext } from '../api/operation';
import { ranking } from '../company/leaderboard';
import type { Person } from '../company/people/person';
import { profiles } from '../company/people/profiles';
import { pointsLedger } from '../company/points';

/** Returns a profile. Other people don't receive its hidden fields. */
export function toProfile(
  person: Person,
  { company, user, mediaUrl }: OperationContext,
): DatumUser {
  const { bio, interests, skills, languages, links, phone, visibleFields } =
    profiles(company)(person);
  // Compares objects, so the person must come from the same company data as the user. With a copy,
  // owners would see their own profile as others do.
  const isOwn = person === user;
  // Uses the ranking without a period, unlike the leaderboard posts. A person without a place gets
  // 0 below.
  const rank = ranking(company).find((place) => place.person === person)?.rank;
  // A hidden value becomes empty text instead of being left out, and the visibility flags are sent
  // to everyone. With a hidden birthday, others receive '' and the flag 0, while the owner
  // receives the date and the flag 0.
  return createRecord(DatumUser, {
    employeeFirstName: person.firstName,
    employeeMiddleName: person.middleName,
    employeeLastName: person.lastName,
    employeeEmail: person.email,
    employeePrimaryMobile: isOwn || visibleFields.phone ? phone : '',
    employeeAlternateEmail: '',
    profileImageDp: mediaUrl(person.picture),
    designationName: person.designation,
    departmentName: person.department,
    employeeJoindate: isOwn || visibleFields.firstDay ? isoDay(person.joined) : '',
    employeeBirthdate: isOwn || visibleFields.birthday ? isoDay(person.born) : '',
    leaderboardrank: rank ?? 0,
    gender: person.gender === 'female' ? 2 : 1,
    orgChartAccess: true,
    userProfileDetails: [
      {
        bio,
        interest: interests,
        skills,
        langauage: languages,
        linkdinUrl: links.linkedIn,
        facebookUrl: links.facebook,
        instagramUrl: links.instagram,
        twitterUrl: links.twitter,
        presonalWebsite: links.website,
        birthdateVisibility: Number(visibleFields.birthday),
        primaryMobileVisibility: Number(visibleFields.phone),
        joindateVisibility: Number(visibleFields.firstDay),
      },
    ],
    // Only the owner of a profile receives the points.
    pointsBalance: isOwn
      ? [{ balance: String(pointsLedger(company).balance(person, 'earned')) }]
      : [],
  });
}
