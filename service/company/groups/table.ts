/*
 * Lists the sample groups as plain data, from which `found` builds the real ones. A plan describes
 * how to find members instead of naming them all, so it works for a company of any size. The order
 * of the list carries meaning, because the first plan is the default group.
 */
import type { GroupType } from './group';

/**
 * The optional fields may be left out: a group is then not archived, has no fixed member, and is
 * hidden from outsiders if it is closed. `members` is read by its type. A number is a share from 0
 * to 1, so 0.16 of 120 people gives 19 (19.2, rounded), while a string has to equal a department's
 * name exactly, or it selects nobody.
 */
interface GroupPlan {
  /**
   * Independent of `members`, even where both have the same text: renaming the group “Engineering”
   * doesn't change who is in it.
   */
  readonly name: string;
  readonly description: string;
  /**
   * A closed group also starts with a few requests to join, taken from people who aren't members.
   */
  readonly type: GroupType;
  /** Which part of the colleagues belongs to it; a department's name stands for its people. */
  readonly members: number | string;
  /** Somebody who belongs to it whatever chance says. */
  readonly regular?: string;
  /** Whether people outside a closed group may read along. */
  readonly isVisible?: boolean;
  /**
   * An archived group keeps its members, but `rightsOf` lets nobody post or comment there, and
   * `join` refuses newcomers.
   */
  readonly isArchived?: boolean;
}

/** The first is everybody's, and the one that the feed starts with. */
export const groupPlans: readonly GroupPlan[] = [
  {
    name: 'Everyone at Fernhill',
    description: 'News, thanks and small victories from all of us.',
    type: 'default',
    members: 1,
  },
  {
    name: 'Product and Design',
    description: 'What we are learning from the people who use what we make.',
    type: 'closed',
    isVisible: true,
    members: 'Product and Design',
  },
  {
    name: 'Engineering',
    description: 'Launches, lessons and the occasional flame graph.',
    type: 'closed',
    members: 'Engineering',
  },
  {
    name: 'Customer Care Heroes',
    description: 'Stories from the front line, and the answers worth sharing.',
    type: 'open',
    members: 'Customer Care',
  },
  {
    name: 'Lunchtime Runners',
    description: 'Tuesdays and Thursdays, 12:15, by the east gate. All speeds.',
    type: 'open',
    members: 0.16,
  },
  {
    name: 'Books over Coffee',
    description: 'One book a month. Reading it is optional, coffee is not.',
    type: 'open',
    members: 0.12,
  },
  {
    name: 'Green Office',
    description: 'Less waste, more plants.',
    type: 'open',
    members: 0.2,
  },
  {
    name: 'Parents and Carers',
    description: 'A place to ask, to listen and to swap outgrown snow boots.',
    type: 'closed',
    members: 0.22,
  },
  {
    name: 'Photo Walks',
    description: 'We meet on the first Saturday of the month, whatever the light.',
    type: 'open',
    members: 0.09,
  },
  {
    name: 'Volunteering Days',
    description: 'Two days a year are yours to give. Here is where they are needed.',
    type: 'open',
    members: 0.25,
  },
  {
    name: 'International Colleagues and Everyone Who Has Ever Moved Countries for a New Job',
    description: 'Paperwork, flat hunting, and where to find the good bread.',
    type: 'open',
    members: 0.14,
  },
  {
    name: 'Leadership Circle',
    description: 'For those who lead a team.',
    type: 'closed',
    members: 0.06,
  },
  {
    name: 'Board Game Night',
    description: 'Dice, cards, and a rule book that nobody has ever finished.',
    type: 'open',
    members: 0.03,
    regular: 'Maya Lindqvist',
  },
  {
    name: 'The Old Warehouse',
    description: 'Memories of a building with character and no heating.',
    type: 'open',
    members: 0.3,
    regular: 'Maya Lindqvist',
    isArchived: true,
  },
  {
    name: 'Lost and Found',
    description: 'Umbrellas, gloves, and whatever else has come apart.',
    type: 'closed',
    members: 0.02,
    regular: 'Ingrid Sørensen',
  },
];
