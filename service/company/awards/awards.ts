import type { Post } from '../posts/post';
import { signPicture } from '../signs';

/** Something that a colleague can be nominated for. */
export interface Award {
  readonly id: string;
  readonly name: string;
  readonly description: string;
  readonly icon: string;
  /** What each nominee gets. */
  readonly points: number;
  /** How many people have to agree, one after the other. */
  readonly levels: number;
}

export const awards: readonly Award[] = [
  {
    id: 'award-spotlight',
    name: 'Spotlight',
    description: 'For one moment that made somebody’s day a great deal better.',
    icon: signPicture('sparkles', '#2b8fb4'),
    points: 250,
    levels: 1,
  },
  {
    id: 'award-team-star',
    name: 'Team Star',
    description: 'For those who make everybody around them better at what they do.',
    icon: signPicture('star', '#e08a1e'),
    points: 500,
    levels: 2,
  },
  {
    id: 'award-fernhill-prize',
    name: 'Fernhill Prize',
    description: 'For work that people will still talk about in five years.',
    icon: signPicture('trophy', '#7a52c7'),
    points: 1000,
    levels: 3,
  },
];

export const awardWith = (id: string) => awards.find((award) => award.id === id);

/** Which award a post of that kind is about. */
export const awardOf = ({ points }: Post) =>
  awards.find((award) => award.points === points) ?? (awards[0] as Award);
