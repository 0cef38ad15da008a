/*
 * Turns two differently shaped records, awards and appreciations, into one `Recognition`, so that
 * the views need not tell them apart. The fetch functions run an operation for one page and map
 * its records. The resulting `link` decides later whether a card can be clicked, and
 * `openRecognition` follows it.
 */
import type { PageRequest } from '#/core/operations/operation';
import { run } from '#/core/operations/run';
import { encodePathSegment } from '#/core/urls/url';
import { fetchAppreciations, fetchRewardsAndRecognition } from '#/models/profile/operations';
import type { ReceivedAppreciationEntity, ReceviedAwardEntity } from '#/models/profile/records';
import { openLink } from '#/navigation/links/openLink';

/** An award or an appreciation that a colleague has received. */
export interface Recognition {
  readonly picture: string;
  readonly name: string;
  readonly date: string;
  readonly message: string;
  readonly giver: { readonly name: string; readonly picture: string };
  /** The link to the post, or an empty string. */
  readonly link: string;
}

/**
 * An empty `feedId` ends the `&&` early and becomes the link itself, which marks a recognition
 * without a post. Otherwise, group "7" and feed "42" give "/home/7/post/42". Both ids are encoded,
 * so a slash in one can't add a path segment.
 */
const fromAppreciation = (appreciation: ReceivedAppreciationEntity): Recognition => ({
  picture: appreciation.badgeIcon,
  name: appreciation.badgeName,
  date: appreciation.badgeDate,
  message: appreciation.citationMessage.trim(),
  giver: {
    name: appreciation.givenByName || appreciation.givenBy.employeeFullName,
    picture: appreciation.givenBy.profileImageDp,
  },
  link:
    appreciation.feedId &&
    `/home/${encodePathSegment(appreciation.groupId)}/post/${encodePathSegment(appreciation.feedId)}`,
});

/**
 * `nominatedby` and `nominatedBy` are two fields that differ only in case: the first is a name,
 * the second a person, whose full name is used when the first is empty.
 */
const fromAward = (award: ReceviedAwardEntity): Recognition => ({
  picture: award.awardDetails.icon,
  name: award.awardDetails.name,
  date: award.awardedDate,
  message: award.citationMessage.trim(),
  giver: {
    name: award.nominatedby || award.nominatedBy.employeeFullName,
    picture: award.nominatedBy.profileImageDp,
  },
  link: award.feedUrl,
});

type Recognitions = Promise<readonly Recognition[]>;

/** Returns a key made of several fields, because recognitions have no id. */
export const getRecognitionKey = ({ link, date, name, giver }: Recognition) =>
  [link, date, name, giver.name].join('\n');

export const fetchAppreciationList = async (request: PageRequest<string>): Recognitions =>
  (await run(fetchAppreciations, request)).map(fromAppreciation);

export const fetchAwardList = async (request: PageRequest<string>): Recognitions =>
  (await run(fetchRewardsAndRecognition, request)).map(fromAward);

/** Loads the latest awards, or the latest appreciations if there are no awards. */
export async function latestRecognitions(userId: string): Recognitions {
  const firstPage = { input: userId, offset: 0, page: 0 };
  // The requests run one after the other, so the second is sent only if there are no awards. If
  // the first fails, the error goes to the caller and appreciations are not tried.
  const awards = await fetchAwardList(firstPage);
  return awards.length > 0 ? awards : fetchAppreciationList(firstPage);
}

/**
 * Links of appreciations are built above as paths without a host, hence `allowsRelative`.
 */
export const openRecognition = ({ link }: Recognition) => openLink(link, { allowsRelative: true });
