import type { Answer } from './listener';

/** Where the app's pages stand on phones, which bring them along. */
const phones = ['https://localhost', 'capacitor://localhost'];

/** Lets the pages of phones ask as well: to a web view, this server is a stranger. */
export function openToPhones(answer: Answer): Answer {
  return async (request) => {
    const origin = request.headers.get('origin') ?? '';
    if (!phones.includes(origin)) return answer(request);
    const isQuestion = request.method === 'OPTIONS';
    const reply = isQuestion ? new Response(null, { status: 204 }) : await answer(request);
    const headers = new Headers(reply.headers);
    headers.set('access-control-allow-origin', origin);
    headers.set('access-control-allow-methods', 'GET, HEAD, POST, PUT');
    headers.set('access-control-allow-headers', '*');
    return new Response(reply.body, { status: reply.status, headers });
  };
}
