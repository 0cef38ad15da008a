import { type Handler, signedInPerson } from '../call';
import { files } from '../company/files';
import { Refusal } from '../http/refusal';
import { neverRun, ofSession } from '../http/uploaded';
import { drawPicture } from '../pictures/draw';

/** Returns files that users have uploaded, and generated images. Only signed-in users have access. */
export const media: Handler = (call) => {
  signedInPerson(call);
  const [path = ''] = call.parts;
  const file = files(call.company).find(path) ?? drawn(drawPicture(call.company, path));
  if (!file) throw new Refusal(404, 'MEDIA-404', 'There is no such picture.');
  const headers = {
    'content-type': file.type,
    'cache-control': 'private, max-age=86400',
    vary: ofSession,
    ...neverRun,
  };
  return new Response(file.content, { headers });
};

const drawn = (svg: string | undefined) =>
  svg && { content: svg, type: 'image/svg+xml; charset=utf-8' };
