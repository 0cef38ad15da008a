import { type Sign, wideSignPicture } from '../signs';

/** Something to spend points on. */
export interface Voucher {
  readonly id: number;
  readonly name: string;
  readonly points: number;
  /** In pounds, where that is not what its points are worth. */
  readonly worth?: number;
  readonly sign: Sign;
  readonly colour: string;
  /** A card has a code and a PIN, a page is opened at its own address, a parcel has neither. */
  readonly form: 'card' | 'page' | 'parcel';
  /** Its shop forbids other websites to show its pages as a part of theirs, as most shops do. */
  readonly keepsToItself?: boolean;
}

export const vouchers: readonly Voucher[] = [
  { id: 1, name: 'Corner Bookshop', points: 500, sign: 'library', colour: '#5b6ee1', form: 'card' },
  { id: 2, name: 'Cinema for two', points: 900, sign: 'film', colour: '#c2466b', form: 'card' },
  {
    id: 3,
    name: 'Garden Centre',
    points: 750,
    worth: 10,
    sign: 'flower',
    colour: '#3f9b6b',
    form: 'card',
  },
  {
    id: 4,
    name: 'Dîner pour deux chez Olivetta, vins et café compris',
    points: 2000,
    sign: 'restaurant',
    colour: '#d17a2c',
    form: 'card',
  },
  {
    id: 5,
    name: '海辺の週末',
    points: 12000,
    sign: 'boat',
    colour: '#2f94b8',
    form: 'card',
  },
  {
    id: 6,
    name: 'Running shoes',
    points: 4500,
    worth: 40,
    sign: 'footsteps',
    colour: '#7a52c7',
    form: 'parcel',
  },
  {
    id: 7,
    name: 'A tree planted in the Caledonian Forest, with a map to find it again',
    points: 100,
    sign: 'leaf',
    colour: '#4c8c3a',
    form: 'parcel',
  },
  {
    id: 8,
    name: 'Museum year pass',
    points: 1800,
    sign: 'colorPalette',
    colour: '#9a6a3c',
    form: 'page',
    keepsToItself: true,
  },
];

/** What the company itself gives to those who have been there for three years. */
export const present: Voucher = {
  id: 9,
  name: 'Museum of the North: a year for you and a friend',
  points: 0,
  worth: 18,
  sign: 'colorPalette',
  colour: '#9a6a3c',
  form: 'page',
};

export const pictureOf = ({ sign, colour }: Voucher) => wideSignPicture(sign, colour);

/** What points are worth in the store. */
export const inPounds = (points: number) => points / 100;
