import { fullNameOf } from '#/core/format/names';
import { complete } from '#/core/records/complete';
import { list, nested, text } from '#/core/records/fields';
import { mapper } from '#/core/records/mapper';
import { record } from '#/core/records/record';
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
  complete(UserProfileDetail),
) {}

class PointsBalanceEntity extends record('PointsBalanceEntity', {
  balance: text(),
}) {}

export class ProfileUserEntity extends record('ProfileUserEntity', {
  ...complete(DatumUser, { without: ['userProfileDetails', 'pointsBalance'] }),
  userProfileDetailEntity: list(UserProfileDetailEntity),
  pointsBalanceEntity: list(PointsBalanceEntity),
}) {
  get fullName(): string {
    return fullNameOf({ ...this, employeeMiddleName: '' });
  }

  /** What they tell about themselves; blank for those who have never told anything. */
  get details(): UserProfileDetailEntity {
    return this.userProfileDetailEntity[0] ?? new UserProfileDetailEntity();
  }
}

class GivenByEntity extends record('GivenByEntity', complete(GivenBy)) {}

export class ReceivedAppreciationEntity extends record('ReceivedAppreciationEntity', {
  ...complete(ReceivedAppreciation),
  givenBy: nested(GivenByEntity),
}) {}

class NominatedByEntity extends record('NominatedByEntity', complete(NominatedBy)) {}

class AwardDetailsInfoEntity extends record('AwardDetailsInfoEntity', complete(AwardDetailsInfo)) {}

export class ReceviedAwardEntity extends record('ReceviedAwardEntity', {
  ...complete(ReceviedAward),
  nominatedBy: nested(NominatedByEntity),
  awardDetails: nested(AwardDetailsInfoEntity),
}) {}

export const toProfileUserEntity = mapper(DatumUser, ProfileUserEntity, {
  userProfileDetailEntity: 'userProfileDetails',
  pointsBalanceEntity: 'pointsBalance',
});

export const toReceivedAppreciationEntity = mapper(
  ReceivedAppreciation,
  ReceivedAppreciationEntity,
);

export const toReceviedAwardEntity = mapper(ReceviedAward, ReceviedAwardEntity);
