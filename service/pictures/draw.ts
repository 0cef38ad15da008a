import type { Company } from '../company/company';
import { people } from '../company/people/people';
import { Random } from '../company/random';
import { celebration } from './celebration';
import { landscape } from './landscape';
import { logo, logoMark } from './logo';
import { movingWords } from './moving-words';
import { portrait } from './portrait';
import { recognition, valueSign } from './recognition';
import { sign, wideSign } from './sign';
import { svg } from './svg';

/** Generates the image for a path of the media store. The same path always returns the same image. */
export function drawPicture(company: Company, path: string): string | undefined {
  const [kind = '', ...rest] = path.replace(/\.svg$/, '').split('/');
  const random = new Random(path);
  if (kind === 'people') {
    const person = people(company).find(Number(rest[0]));
    return person && svg(200, 200, portrait(person));
  }
  if (kind === 'landscapes') return landscape(random);
  if (kind === 'recognitions') {
    const [title = '', valueId = '', faces = ''] = rest;
    return recognition(title, valueId, faces.split('-'), company);
  }
  if (kind === 'celebrations') return celebration(rest[0] ?? '', random);
  if (kind === 'values') return valueSign(rest[0] ?? '');
  if (kind === 'gifs') return movingWords(path, random);
  if (kind === 'signs') return sign(rest[0], rest[1]);
  if (kind === 'wide-signs') return wideSign(rest[0], rest[1]);
  if (kind === 'logo') return logo(company.name);
  if (kind === 'logo-mark') return logoMark();
  return undefined;
}
