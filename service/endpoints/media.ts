import { files } from '../company/files';
import { ErrorReply } from '../http/error-reply';
import { noScriptHeaders, SESSION_HEADER } from '../http/upload-headers';
import { drawPicture } from '../pictures/draw';
import { type Handler, signedInPerson } from '../request-context';

/** Returns files that users have uploaded, and generated images. Only signed-in users have access. */
export const media: Handler = (context) => {
  signedInPerson(context);
  const [path = ''] = context.parts;
  const file = files(context.company).find(path) ?? svgResponse(drawPicture(context.company, path));
  if (!file) throw new ErrorReply(404, 'MEDIA-404', 'There is no such picture.');
  const headers = {
    'content-type': file.type,
    'cache-control': 'private, max-age=86400',
    vary: SESSION_HEADER,
    ...noScriptHeaders,
  };
  return new Response(file.content, { headers });
};

const svgResponse = (svg: string | undefined) =>
  svg && { content: svg, type: 'image/svg+xml; charset=utf-8' };
