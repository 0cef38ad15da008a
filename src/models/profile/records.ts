import { fullNameOf } from '#/core/format/names';
import { integer, list, nested, text, truth } from '#/core/records/fields';
import { mapper } from '#/core/records/mapper';
import { record } from '#/core/records/record';
import { DatumUser, ReceivedAppreciation, ReceviedAward } from './replies';

export class UserProfileDetailEntity extends record('UserProfileDetailEntity', {
  interest: text(),
  bio: text(),
  skills: text(),
  langauage: text(),
  linkdinUrl: text(),
  facebookUrl: text(),
  instagramUrl: text(),
  twitterUrl: text(),
  presonalWebsite: text(),
  primaryMobileVisibility: integer(),
  joindateVisibility: integer(),
  birthdateVisibility: integer(),
}) {}

class PointsBalanceEntity extends record('PointsBalanceEntity', {
  balance: text(),
}) {}

export class ProfileUserEntity extends record('ProfileUserEntity', {
  employeeFirstName: text(),
  employeeMiddleName: text(),
  employeeLastName: text(),
  employeeEmail: text(),
  employeePrimaryMobile: text(),
  employeeAlternateEmail: text(),
  profileImageDp: text(),
  designationName: text(),
  departmentName: text(),
  employeeJoindate: text(),
  employeeBirthdate: text(),
  leaderboardrank: integer(),
  sendbirduserid: text(),
  gender: integer(),
  orgChartAccess: truth(),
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

class GivenByEntity extends record('GivenByEntity', {
  employeeFullName: text(),
  profileImageDp: text(),
}) {}

export class ReceivedAppreciationEntity extends record('ReceivedAppreciationEntity', {
  badgeIcon: text(),
  badgeName: text(),
  badgeDate: text(),
  citationMessage: text(),
  feedId: text(),
  groupId: text(),
  givenByName: text(),
  givenBy: nested(GivenByEntity),
}) {}

class NominatedByEntity extends record('NominatedByEntity', {
  employeeFullName: text(),
  profileImageDp: text(),
}) {}

class AwardDetailsInfoEntity extends record('AwardDetailsInfoEntity', {
  name: text(),
  icon: text(),
}) {}

export class ReceviedAwardEntity extends record('ReceviedAwardEntity', {
  awardedDate: text(),
  citationMessage: text(),
  nominatedby: text(),
  nominatedBy: nested(NominatedByEntity),
  awardDetails: nested(AwardDetailsInfoEntity),
  feedUrl: text(),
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
