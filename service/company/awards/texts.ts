/**
 * Holds the wording for sample nominations and for the answers of approvers. The citations are
 * drawn without regard to the award, so each must suit all of them. Five are drawn per team, so a
 * list shorter than that would leave some nominations without a text.
 */
export const citations: readonly string[] = [
  'Noticed that the new forms left out everybody without a middle name, and had them mended before lunch. #CareFirst',
  'When the delivery system went down on a Saturday, this is who picked up the phone. Twice. #OwnIt',
  'Asked the one question nobody dared to ask, and saved us a month of building the wrong thing. #StayCurious',
  'Three teams, two time zones and one plan that everybody understood. It sounds easy. It never is. #BetterTogether',
  'Took a forty-page manual and turned it into one page with a drawing. Customers now send thank-you notes. #KeepItSimple',
  'Has trained every new colleague since spring, on top of the day job, and remembers all their birthdays. #BetterTogether',
];

/**
 * Shared by all edge cases, which also attach a letter for the second paragraph to refer to. The
 * blank line and the two hashtags try out longer formatting.
 */
export const customerLetter =
  'Drove back at night with the medicine that had been left behind. The hospital wrote to us by hand.\n\nTheir letter is below. Please read it to the end. #CareFirst #OwnIt';

export const refusal =
  'A lovely idea, and a little early. Let us wait until the pilot is over and then make it a big one.';

/** Suggested messages for approvers. `{{names}}` stands for the nominees. */
export const suggestions = {
  approve: [
    'Very well deserved, {{names}}!',
    'Thank you, {{names}}. This is exactly who we want to be.',
    'I saw it with my own eyes. Approved with pleasure.',
  ],
  decline: [
    'Thank you for thinking of {{names}}. Could you add an example and send it again?',
    'We have just honoured {{names}} for this.',
    'This fits a personal thank-you better than an award.',
  ],
} as const;
