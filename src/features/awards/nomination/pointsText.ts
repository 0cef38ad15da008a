import { text } from '#/messages/text';
import type { NominationDetailsDomain } from '#/models/awards/records';
import { formatPointsNumber } from '#/views/format/points';

/**
 * Returns the points for each nominee. The nomination's own value takes precedence over that of the
 * award.
 */
export function awardPointsText(nomination: NominationDetailsDomain, pointsName: string): string {
  const { points, nominationAwardDetails: award } = nomination;
  if (points >= 0) return `${formatPointsNumber(String(points))} ${pointsName}`;
  if (award.points >= 0) return `${formatPointsNumber(String(award.points))} ${text('point_text')}`;
  return '';
}
