/*
 * Maps the type of a celebration post to its title, icon, illustration and event name. Cards,
 * pages and wishes look it up through `getOccasion`, so that they agree on the occasion.
 */
import { balloon, happy, medal } from 'ionicons/icons';
import type { ComponentType } from 'react';
import type { MessageKey } from '#/messages/messageTable';
import { AnniversaryMedal } from '#/views/art/AnniversaryMedal';
import { BirthdayCake } from '#/views/art/BirthdayCake';
import { NameBadge } from '#/views/art/NameBadge';

interface Occasion {
  readonly title: MessageKey;
  readonly icon: string;
  readonly Illustration: ComponentType;
  /** The name of the occasion in the URL of a wishboard. */
  readonly event: string;
}

/**
 * Has a name of its own because it is both an entry of the map and the fallback for unlisted
 * types.
 */
const newColleague: Occasion = {
  title: 'home_new_joiners',
  icon: happy,
  Illustration: NameBadge,
  event: 'newjoinee',
};

export const occasions: ReadonlyMap<string, Occasion> = new Map([
  [
    'today_birthday',
    { title: 'celebrate_birthday', icon: balloon, Illustration: BirthdayCake, event: 'birthday' },
  ],
  [
    'today_work_anniversary',
    {
      title: 'celebrate_anniversary',
      icon: medal,
      Illustration: AnniversaryMedal,
      event: 'workanniversary',
    },
  ],
  ['new_joinee_v2', newColleague],
]);

/**
 * Never returns undefined, so callers can destructure the result without a check.
 */
export const getOccasion = (postType: string): Occasion => occasions.get(postType) ?? newColleague;
