import { inPath } from '#/core/addresses/address';
import type { PageRequest } from '#/core/operations/operation';
import { run } from '#/core/operations/run';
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
  /** Leads to its post, if there is one. */
  readonly link: string;
}

const ofAppreciation = (given: ReceivedAppreciationEntity): Recognition => ({
  picture: given.badgeIcon,
  name: given.badgeName,
  date: given.badgeDate,
  message: given.citationMessage.trim(),
  giver: {
    name: given.givenByName || given.givenBy.employeeFullName,
    picture: given.givenBy.profileImageDp,
  },
  link: given.feedId && `/home/${inPath(given.groupId)}/post/${inPath(given.feedId)}`,
});

const ofAward = (given: ReceviedAwardEntity): Recognition => ({
  picture: given.awardDetails.icon,
  name: given.awardDetails.name,
  date: given.awardedDate,
  message: given.citationMessage.trim(),
  giver: {
    name: given.nominatedby || given.nominatedBy.employeeFullName,
    picture: given.nominatedBy.profileImageDp,
  },
  link: given.feedUrl,
});

type Recognitions = Promise<readonly Recognition[]>;

/** Neither kind has an id. */
export const keyOf = ({ link, date, name, giver }: Recognition) =>
  [link, date, name, giver.name].join('\n');

export const appreciationsOf = async (request: PageRequest<string>): Recognitions =>
  (await run(fetchAppreciations, request)).map(ofAppreciation);

export const awardsOf = async (request: PageRequest<string>): Recognitions =>
  (await run(fetchRewardsAndRecognition, request)).map(ofAward);

/** The latest awards, or the latest appreciations when there are no awards. */
export async function latestRecognitions(userId: string): Recognitions {
  const first = { input: userId, offset: 0, page: 0 };
  const awards = await awardsOf(first);
  return awards.length > 0 ? awards : appreciationsOf(first);
}

export const openRecognition = ({ link }: Recognition) => openLink(link, { relative: true });
