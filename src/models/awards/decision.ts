import type { NominationDetailsDomain, PrivacySettingsInfo } from './records';

/** The fields of a nomination that are sent with a decision. */
export type DecidedNomination = Pick<
  NominationDetailsDomain,
  'id' | 'groupId' | 'isPrivateAward' | 'privacySettingsInfo'
>;

export interface Decision {
  readonly nomination: DecidedNomination;
  readonly message: string;
}

export interface Approval extends Decision {
  /** The budget that pays. Set only at the last approval level. */
  readonly budgetId?: number;
  readonly nextApproverId?: string;
}

/**
 * Returns the approval as the JSON string that the backend expects. It includes the original privacy
 * settings.
 */
export const approvalText = ({ nomination, message, budgetId, nextApproverId }: Approval) =>
  JSON.stringify({
    ...decisionComment(nomination, message, '1'),
    ...(budgetId !== undefined && { budget_id: budgetId }),
    next_approver_id: JSON.stringify(nextApproverId === undefined ? [] : [nextApproverId]),
    privacy_settings: privacySettings(nomination.privacySettingsInfo),
    ...groupSettings(nomination),
  });

export const declineText = ({ nomination, message }: Decision) =>
  JSON.stringify({
    ...decisionComment(nomination, message, '2'),
    next_approver_id: '[]',
    ...groupSettings(nomination),
  });

const decisionComment = ({ id }: DecidedNomination, message: string, status: '1' | '2') => ({
  appreciation_id: id,
  approver_message: message,
  approver_status: status,
});

const groupSettings = ({ groupId, isPrivateAward }: DecidedNomination) => ({
  group_id: groupId,
  is_private_award: isPrivateAward,
});

function privacySettings({ restrictionsControl, restrictionsInfo }: PrivacySettingsInfo) {
  const { feedPost, notification, profile, nominationFieldInfo } = restrictionsInfo;
  const { nominatorInfo, citation, awardInfo } = nominationFieldInfo;
  return {
    restriction_control: restrictionsControl,
    restrictions: {
      feed_post: feedPost,
      notification,
      profile,
      nomination_fields: { nominator_info: nominatorInfo, citation, award_info: awardInfo },
    },
  };
}
