import type { IconName } from '../icons';
import type { GroupType } from './group';

interface GroupPlan {
  readonly name: string;
  /** The icon and background color of the group's picture. */
  readonly icon: IconName;
  readonly colour: string;
  readonly description: string;
  readonly type: GroupType;
  /** The members: a share of all people, or the name of a department. */
  readonly members: number | string;
  /** Whether only people who lead a team are selected. */
  readonly isForLeaders?: boolean;
  /** The full name of a person who is always a member. The others are selected at random. */
  readonly regular?: string;
  /** The full name of one admin. The others are selected from the members. */
  readonly leader?: string;
  /** Whether people outside a closed group can read its posts. */
  readonly isVisible?: boolean;
  readonly isArchived?: boolean;
}

/** The sample groups. The first one is the default group. */
export const groupPlans: readonly GroupPlan[] = [
  {
    name: 'Everyone at Fernhill',
    icon: 'people',
    colour: '#2d8a5f',
    description: 'News, thanks and small victories from all of us.',
    type: 'default',
    members: 1,
  },
  {
    name: 'Product and Design',
    icon: 'colorPalette',
    colour: '#c2466b',
    description: 'What we are learning from the people who use what we make.',
    type: 'closed',
    isVisible: true,
    members: 'Product and Design',
  },
  {
    name: 'Engineering',
    icon: 'codeSlash',
    colour: '#3d5bd9',
    description: 'Launches, lessons and the occasional flame graph.',
    type: 'closed',
    members: 'Engineering',
  },
  {
    name: 'Customer Care Heroes',
    icon: 'headset',
    colour: '#e0662b',
    description: 'Stories from the front line, and the answers worth sharing.',
    type: 'open',
    members: 'Customer Care',
  },
  {
    name: 'Lunchtime Runners',
    icon: 'footsteps',
    colour: '#0e8aa8',
    description: 'Tuesdays and Thursdays, 12:15, by the east gate. All speeds.',
    type: 'open',
    members: 0.16,
  },
  {
    name: 'Books over Coffee',
    icon: 'cafe',
    colour: '#8a5a3c',
    description: 'One book a month. Reading it is optional, coffee is not.',
    type: 'open',
    members: 0.12,
  },
  {
    name: 'Green Office',
    icon: 'leaf',
    colour: '#4c8c3a',
    description: 'Less waste, more plants.',
    type: 'open',
    members: 0.2,
  },
  {
    name: 'Parents and Carers',
    icon: 'balloon',
    colour: '#d64f8c',
    description: 'A place to ask, to listen and to swap outgrown snow boots.',
    type: 'closed',
    members: 0.22,
    leader: 'Maya Lindqvist',
  },
  {
    name: 'Photo Walks',
    icon: 'camera',
    colour: '#5a5f73',
    description: 'We meet on the first Saturday of the month, whatever the light.',
    type: 'open',
    members: 0.09,
  },
  {
    name: 'Volunteering Days',
    icon: 'handLeft',
    colour: '#b7791f',
    description: 'Two days a year are yours to give. Here is where they are needed.',
    type: 'open',
    members: 0.25,
  },
  {
    name: 'International Colleagues and Everyone Who Has Ever Moved Countries for a New Job',
    icon: 'airplane',
    colour: '#2f7fd1',
    description: 'Paperwork, flat hunting, and where to find the good bread.',
    type: 'open',
    members: 0.14,
  },
  {
    name: 'Leadership Circle',
    icon: 'compass',
    colour: '#26355d',
    description: 'For those who lead a team.',
    type: 'closed',
    members: 0.06,
    isForLeaders: true,
    leader: 'Ingrid Sørensen',
  },
  {
    name: 'Board Game Night',
    icon: 'dice',
    colour: '#7a52c7',
    description: 'Dice, cards, and a rule book that nobody has ever finished.',
    type: 'open',
    members: 0.03,
    regular: 'Maya Lindqvist',
  },
  {
    name: 'The Old Warehouse',
    icon: 'business',
    colour: '#9a4f2c',
    description: 'Memories of a building with character and no heating.',
    type: 'open',
    members: 0.3,
    regular: 'Maya Lindqvist',
    isArchived: true,
  },
  {
    name: 'Lost and Found',
    icon: 'umbrella',
    colour: '#177d74',
    description: 'Umbrellas, gloves, and whatever else has come apart.',
    type: 'closed',
    members: 0.02,
    regular: 'Ingrid Sørensen',
  },
];
