/*
 * Takes the first part of a media path as the kind of picture and hands the other parts to the
 * function that draws it. A kind that no branch knows gives undefined.
 */
import type { Company } from '../company/company';
import { people } from '../company/people/people';
import { Random } from '../company/random';
import { animatedText } from './animated-text';
import { celebrationPicture } from './celebration';
import { iconPicture, wideIconPicture } from './icon';
import { landscapePicture } from './landscape';
import { logo, logoMark } from './logo';
import { portrait } from './portrait';
import { coreValuePicture, recognitionPicture } from './recognition';
import { svg } from './svg';

/** Generates the image for a path of the media store. The same path always returns the same image. */
export function drawPicture(company: Company, path: string): string | undefined {
  // For example, recognitions/awards/value-2/7-12.svg becomes the kind recognitions and the rest
  // awards, value-2 and 7-12.
  const [kind = '', ...rest] = path.replace(/\.svg$/, '').split('/');
  // The seed is the full path, including .svg, so changing how paths are written also changes the
  // pictures.
  const random = new Random(path);
  if (kind === 'people') {
    const person = people(company).find(Number(rest[0]));
    return person && svg(200, 200, portrait(person));
  }
  if (kind === 'landscapes') return landscapePicture(random);
  if (kind === 'recognitions') {
    const [title = '', valueId = '', faces = ''] = rest;
    return recognitionPicture(title, valueId, faces.split('-'), company);
  }
  if (kind === 'celebrations') return celebrationPicture(rest[0] ?? '', random);
  if (kind === 'values') return coreValuePicture(rest[0] ?? '');
  // This needs the full path, because animatedText compares it with the gifPath of the GIFs.
  if (kind === 'gifs') return animatedText(path, random);
  if (kind === 'signs') return iconPicture(rest[0], rest[1]);
  if (kind === 'wide-signs') return wideIconPicture(rest[0], rest[1]);
  if (kind === 'logo') return logo(company.name);
  if (kind === 'logo-mark') return logoMark();
  return undefined;
}
