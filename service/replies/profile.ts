import { dayText } from '#/core/format/dates';
import { DatumUser } from '#/models/profile/replies';
import { fill } from '../api/answer';
import type { Context } from '../api/operation';
import { ranking } from '../company/leaderboard';
import type { Person } from '../company/people/person';
import { profiles } from '../company/people/profiles';
import { ledger } from '../company/points';

/** Returns a profile. Other people don't receive its hidden fields. */
export function profileOf(person: Person, { company, user, media }: Context): DatumUser {
  const { bio, interests, skills, languages, links, phone, shown } = profiles(company)(person);
  const isOwn = person === user;
  const rank = ranking(company).find((place) => place.person === person)?.rank;
  return fill(DatumUser, {
    employeeFirstName: person.firstName,
    employeeMiddleName: person.middleName,
    employeeLastName: person.lastName,
    employeeEmail: person.email,
    employeePrimaryMobile: isOwn || shown.phone ? phone : '',
    employeeAlternateEmail: '',
    profileImageDp: media(person.picture),
    designationName: person.designation,
    departmentName: person.department,
    employeeJoindate: isOwn || shown.firstDay ? dayText(person.joined) : '',
    employeeBirthdate: isOwn || shown.birthday ? dayText(person.born) : '',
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
        birthdateVisibility: Number(shown.birthday),
        primaryMobileVisibility: Number(shown.phone),
        joindateVisibility: Number(shown.firstDay),
      },
    ],
    // Only the owner of a profile receives the points.
    pointsBalance: isOwn ? [{ balance: String(ledger(company).balance(person, 'earned')) }] : [],
  });
}
