import { iconPicture } from '../icons';
import type { Post } from '../posts/post';

export interface Award {
  readonly id: string;
  readonly name: string;
  readonly description: string;
  readonly icon: string;
  /** The points for each nominee. */
  readonly points: number;
  /** The number of approvals that a nomination needs. */
  readonly levels: number;
}

export const awards: readonly Award[] = [
  {
    id: 'award-spotlight',
    name: 'Spotlight',
    description: 'For one moment that made somebody’s day a great deal better.',
    icon: iconPicture('sparkles', '#2b8fb4'),
    points: 250,
    levels: 1,
  },
  {
    id: 'award-team-star',
    name: 'Team Star',
    description: 'For those who make everybody around them better at what they do.',
    icon: iconPicture('star', '#e08a1e'),
    points: 500,
    levels: 2,
  },
  {
    id: 'award-fernhill-prize',
    name: 'Fernhill Prize',
    description: 'For work that people will still talk about in five years.',
    icon: iconPicture('trophy', '#7a52c7'),
    points: 1000,
    levels: 3,
  },
];

export const awardWith = (id: string) => awards.find((award) => award.id === id);

/** Returns the award of an award post, which is identified by its points. */
export const awardOf = ({ points }: Post) =>
  awards.find((award) => award.points === points) ?? (awards[0] as Award);
