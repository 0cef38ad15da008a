/*
 * Converts profiles, appreciations and awards from the response records to entities.
 * `requiredFields` derives most fields from the responses, while nested records are declared again
 * with their entity types. The mappers at the end do the conversion and list only fields whose
 * names differ.
 */
import { fullName } from '#/core/format/fullName';
import { list, nested, string } from '#/core/records/fields';
import { mapper } from '#/core/records/mapper';
import { record } from '#/core/records/record';
import { requiredFields } from '#/core/records/requiredFields';
import {
  AwardDetailsInfo,
  DatumUser,
  GivenBy,
  NominatedBy,
  ReceivedAppreciation,
  ReceviedAward,
  UserProfileDetail,
} from './replies';

export class UserProfileDetailEntity extends record(
  'UserProfileDetailEntity',
  requiredFields(UserProfileDetail),
) {}

class PointsBalanceEntity extends record('PointsBalanceEntity', {
  balance: string(),
}) {}

/**
 * The two fields in `without` are declared again below under new names, which
 * `toProfileUserEntity` connects.
 */
export class ProfileUserEntity extends record('ProfileUserEntity', {
  ...requiredFields(DatumUser, { without: ['userProfileDetails', 'pointsBalance'] }),
  userProfileDetailEntity: list(UserProfileDetailEntity),
  pointsBalanceEntity: list(PointsBalanceEntity),
}) {
  get fullName(): string {
    // Here `fullName` is the imported function, not this getter. The empty middle name comes after
    // the spread so that it takes precedence.
    return fullName({ ...this, employeeMiddleName: '' });
  }

  /** The texts with which people describe themselves. Empty if they have entered none. */
  get details(): UserProfileDetailEntity {
    // The fallback lets `updateProfile` call `copyWith` even if the list is empty. It then stores
    // the result as the only item.
    return this.userProfileDetailEntity[0] ?? new UserProfileDetailEntity();
  }
}

class GivenByEntity extends record('GivenByEntity', requiredFields(GivenBy)) {}

/**
 * `givenBy` must follow the spread to replace the field from the response.
 */
export class ReceivedAppreciationEntity extends record('ReceivedAppreciationEntity', {
  ...requiredFields(ReceivedAppreciation),
  givenBy: nested(GivenByEntity),
}) {}

class NominatedByEntity extends record('NominatedByEntity', requiredFields(NominatedBy)) {}

class AwardDetailsInfoEntity extends record(
  'AwardDetailsInfoEntity',
  requiredFields(AwardDetailsInfo),
) {}

export class ReceviedAwardEntity extends record('ReceviedAwardEntity', {
  ...requiredFields(ReceviedAward),
  nominatedBy: nested(NominatedByEntity),
  awardDetails: nested(AwardDetailsInfoEntity),
}) {}

/**
 * The entity's name is on the left, the response's on the right.
 */
export const toProfileUserEntity = mapper(DatumUser, ProfileUserEntity, {
  userProfileDetailEntity: 'userProfileDetails',
  pointsBalanceEntity: 'pointsBalance',
});

export const toReceivedAppreciationEntity = mapper(
  ReceivedAppreciation,
  ReceivedAppreciationEntity,
);

export const toReceviedAwardEntity = mapper(ReceviedAward, ReceviedAwardEntity);
