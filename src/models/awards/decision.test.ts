import { expect, it } from 'vitest';
import { type Approval, approvalText, declineText } from './decision';
import { NominationDetailsDomain, PrivacySettingsInfo, RestrictionsInfo } from './records';

const nomination = new NominationDetailsDomain({
  id: 'n1',
  groupId: 'g1',
  isPrivateAward: 1,
  privacySettingsInfo: new PrivacySettingsInfo({
    restrictionsControl: '0',
    restrictionsInfo: new RestrictionsInfo({ feedPost: '1', notification: '2', profile: '3' }),
  }),
});
const decisionInput = { nomination, message: 'Yes, "please"' };
const start = '{"appreciation_id":"n1","approver_message":"Yes, \\"please\\"",';
const privacy =
  '"privacy_settings":{"restriction_control":"0","restrictions":{"feed_post":"1","notification":"2",' +
  '"profile":"3","nomination_fields":{"nominator_info":"","citation":"","award_info":""}}},';
const end = '"group_id":"g1","is_private_award":1}';

it.each<[string, Pick<Approval, 'budgetId' | 'nextApproverId'>, string]>([
  ['the next approver', { nextApproverId: '1042' }, '"next_approver_id":"[\\"1042\\"]",'],
  ['the budget that pays', { budgetId: 7 }, '"budget_id":7,"next_approver_id":"[]",'],
])('an approval contains %s and the original privacy settings', (_, pick, expectedVariables) => {
  const text = approvalText({ ...decisionInput, ...pick });
  expect(text).toBe(`${start}"approver_status":"1",${expectedVariables}${privacy}${end}`);
});

it('a declined nomination omits the privacy settings', () => {
  expect(declineText(decisionInput)).toBe(
    `${start}"approver_status":"2","next_approver_id":"[]",${end}`,
  );
});
