/*
 * Draws a person's head and shoulders from layered shapes, and chooses colours, hair, glasses and
 * beard with a generator seeded by the person's id. The order of the random calls is part of the
 * result: adding or moving one can change the features of existing people. The result has no root
 * element, so the caller has to wrap it in an svg.
 */
import type { Person } from '../company/people/person';
import { Random } from '../company/random';
import { gradient } from './svg';

const backgrounds = [
  ['#ffd9c7', '#ffb199'],
  ['#cfe8ff', '#9cc9f5'],
  ['#d8f3dc', '#a7dcb2'],
  ['#fff1c2', '#ffd97a'],
  ['#e6dcff', '#c3b1f3'],
  ['#ffd6e4', '#f7a8c4'],
  ['#d4f1f4', '#95d5dc'],
] as const;
/** Skin colors with matching hair colors. */
const complexions = [
  { skin: '#f6d3bd', hair: ['#7b4d2c', '#b7793f', '#d9b26a', '#4a3128', '#9a9aa2'] },
  { skin: '#eab996', hair: ['#4a3128', '#7b4d2c', '#2b2320', '#9a9aa2'] },
  { skin: '#d29b74', hair: ['#2b2320', '#4a3128', '#23232e'] },
  { skin: '#ad7450', hair: ['#2b2320', '#23232e', '#3a2a22'] },
  { skin: '#80523a', hair: ['#1f1a1a', '#2b2320', '#8f8f94'] },
] as const;
const shirts = ['#33658a', '#2f4858', '#f26419', '#5b8e7d', '#8d5a97', '#bc4b51', '#3d405b'];

/**
 * A hairstyle has a part behind the head and a part over it, and may leave out either.
 */
type Hair = (colour: string) => { readonly back?: string; readonly front?: string };

const short: Hair = (colour) => ({
  front: `<path d="M58 92c-4-40 18-56 42-56s46 16 42 56c-6-18-18-28-42-28s-36 10-42 28z" fill="${colour}"/>`,
});
const long: Hair = (colour) => ({
  back: `<path d="M52 160c-6-40-6-124 48-124s54 84 48 124z" fill="${colour}"/>`,
  front: `<path d="M62 90c0-30 14-44 38-44s38 14 38 44c-10-14-22-22-30-26-10 10-28 20-46 26z" fill="${colour}"/>`,
});
const bun: Hair = (colour) => ({
  back: `<circle cx="100" cy="34" r="18" fill="${colour}"/>`,
  front: `<path d="M60 88c-2-34 16-48 40-48s42 14 40 48c-8-16-22-22-40-22s-32 6-40 22z" fill="${colour}"/>`,
});
const curls: Hair = (colour) => ({
  back: `<g fill="${colour}"><circle cx="66" cy="70" r="22"/><circle cx="82" cy="50" r="22"/><circle cx="106" cy="44" r="23"/><circle cx="128" cy="58" r="22"/><circle cx="137" cy="80" r="18"/></g>`,
  front: `<path d="M62 86c2-24 16-34 38-34s36 10 38 34c-14-12-62-12-76 0z" fill="${colour}"/>`,
});
const bald: Hair = () => ({});
/**
 * Long hair is listed twice for women, so it takes two of the four places that pick can choose.
 */
const hairs = { female: [long, bun, curls, long], male: [short, curls, short, bald] };

/** Returns a portrait, 200 by 200 units in size. The same person always gets the same one. */
export function portrait(person: Person): string {
  // A generator of its own, instead of the caller's, makes the portrait the same in the person's
  // picture and on a recognition card.
  const random = new Random(`people/${person.id}`);
  const [top, bottom] = random.pick(backgrounds);
  // Several portraits can be part of one SVG, so their gradients need different ids.
  const light = `light${person.id}`;
  const background = `<defs>${gradient(light, top, bottom)}</defs><path fill="url(#${light})" d="M0 0h200v200H0z"/>`;

  const { skin, hair } = random.pick(complexions);
  const colour = random.pick<string>(hair);
  const { back = '', front = '' } = random.pick(hairs[person.gender])(colour);
  const glasses = random.hasChance(0.25)
    ? '<g fill="none" stroke="#2f2f3a" stroke-width="3"><circle cx="84" cy="98" r="12"/><circle cx="116" cy="98" r="12"/><path d="M96 97q4-3 8 0"/></g>'
    : '';
  const beard =
    person.gender === 'male' && random.hasChance(0.35)
      ? `<path d="M64 104c0 34 16 46 36 46s36-12 36-46c-6 14-18 14-36 14s-30 0-36-14z" fill="${colour}"/>`
      : '';
  const body = `<path d="M28 206c4-40 34-52 72-52s68 12 72 52z" fill="${random.pick(shirts)}"/><path d="M84 132h32v26q-16 14-32 0z" fill="${skin}"/><path d="M84 142q16 14 32 0v7q-16 12-32 0z" fill="#0002"/>`;
  // The beard comes before the eyes and the mouth so that it can't cover them. The second draw for
  // the mouth sets how far down it reaches at x = 100, from 118 + 12 to 118 + 17.
  const face = `<rect x="64" y="52" width="72" height="94" rx="36" fill="${skin}"/>${beard}<g fill="#1d1615"><circle cx="84" cy="98" r="4.5"/><circle cx="116" cy="98" r="4.5"/></g><path d="M86 118h28q-3 ${random.between(12, 17)}-14 ${random.between(12, 17)}T86 118z" fill="#fff"/>`;
  // Later parts cover earlier ones: the back hair lies under the body and the face, and the front
  // hair lies over the glasses.
  return background + back + body + face + glasses + front;
}
