import type { Company } from '../company/company';
import { people } from '../company/people/people';
import { Random } from '../company/random';
import { artwork } from './artwork';
import { landscape } from './landscape';
import { logo, logoMark } from './logo';
import { movingWords } from './moving-words';
import { portrait } from './portrait';
import { sign } from './sign';

/** Draws what a path of the media store names, the same at every time; undefined for no picture. */
export function drawPicture(company: Company, path: string): string | undefined {
  const [kind = '', ...rest] = path.replace(/\.svg$/, '').split('/');
  const random = new Random(path);
  if (kind === 'people') {
    const person = people(company).find(Number(rest[0]));
    return person && portrait(person, random);
  }
  if (kind === 'landscapes') return landscape(random);
  if (kind === 'artwork') return artwork(rest[0] ?? '', rest[1], random);
  if (kind === 'gifs') return movingWords(path, random);
  if (kind === 'signs') return sign(rest[0], rest[1]);
  if (kind === 'logo') return logo(company.name);
  if (kind === 'logo-mark') return logoMark();
  return undefined;
}
