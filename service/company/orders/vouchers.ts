import { type IconName, wideIconPicture } from '../icons';

export interface Voucher {
  readonly id: number;
  readonly name: string;
  readonly points: number;
  /** The price of the voucher in pounds, if that differs from the value of its points. */
  readonly valueInPounds?: number;
  readonly icon: IconName;
  readonly colour: string;
  /** A card has a code and a PIN. A page has a URL that shows the voucher. A parcel has neither. */
  readonly form: 'card' | 'page' | 'parcel';
  /** Whether the shop's website can't be shown in a frame. This is the case for most shops. */
  readonly forbidsFrames?: boolean;
}

export const vouchers: readonly Voucher[] = [
  { id: 1, name: 'Corner Bookshop', points: 500, icon: 'library', colour: '#5b6ee1', form: 'card' },
  { id: 2, name: 'Cinema for two', points: 900, icon: 'film', colour: '#c2466b', form: 'card' },
  {
    id: 3,
    name: 'Garden Centre',
    points: 750,
    valueInPounds: 10,
    icon: 'flower',
    colour: '#3f9b6b',
    form: 'card',
  },
  {
    id: 4,
    name: 'Dîner pour deux chez Olivetta, vins et café compris',
    points: 2000,
    icon: 'restaurant',
    colour: '#d17a2c',
    form: 'card',
  },
  {
    id: 5,
    name: '海辺の週末',
    points: 12000,
    icon: 'boat',
    colour: '#2f94b8',
    form: 'card',
  },
  {
    id: 6,
    name: 'Running shoes',
    points: 4500,
    valueInPounds: 40,
    icon: 'footsteps',
    colour: '#7a52c7',
    form: 'parcel',
  },
  {
    id: 7,
    name: 'A tree planted in the Caledonian Forest, with a map to find it again',
    points: 100,
    icon: 'leaf',
    colour: '#4c8c3a',
    form: 'parcel',
  },
  {
    id: 8,
    name: 'Museum year pass',
    points: 1800,
    icon: 'colorPalette',
    colour: '#9a6a3c',
    form: 'page',
    forbidsFrames: true,
  },
];

/** A gift from the company to all who have worked there for three years. */
export const anniversaryVoucher: Voucher = {
  id: 9,
  name: 'Museum of the North: a year for you and a friend',
  points: 0,
  valueInPounds: 18,
  icon: 'colorPalette',
  colour: '#9a6a3c',
  form: 'page',
};

export const getVoucherPicture = ({ icon, colour }: Voucher) => wideIconPicture(icon, colour);

/** Converts points to their value in the store. */
export const pointsToPounds = (points: number) => points / 100;
