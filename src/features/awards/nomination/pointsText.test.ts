import { expect, it } from 'vitest';
import { NominationAwardDetails, NominationDetailsDomain } from '#/models/awards/records';
import { awardPointsText } from './pointsText';

it.each([
  [50, 200, '50 Stars'],
  [0, 200, '0 Stars'],
  [-1, 200, '200 points'],
  [-1, -1, ''],
])('a nomination of %d points for an award of %d says "%s"', (points, ofAward, expectedText) => {
  const nominationAwardDetails = new NominationAwardDetails({ points: ofAward });
  const nomination = new NominationDetailsDomain({ points, nominationAwardDetails });
  expect(awardPointsText(nomination, 'Stars')).toBe(expectedText);
});
