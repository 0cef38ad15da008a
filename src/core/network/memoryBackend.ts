import { connectivity } from '#/core/device';
import { resetServices } from '#/core/locator/services';
import { memoryPreferences } from '#/core/preferences/appPreferences';
import { preferences } from '#/core/preferences/preferences';
import { memoryConnectivity } from '#/platform/memory/connectivity';
import { transport } from './clients';
import { HttpError, type HttpErrorKind } from './httpError';
import type { HttpReply, HttpRequest } from './transport';

interface Details {
  readonly status?: number;
  readonly cookies?: readonly string[];
}

export function reply(json: unknown, { status = 200, cookies = [] }: Details = {}): HttpReply {
  const headers = new Headers({ 'content-type': 'application/json' });
  return { status, headers, cookies, body: JSON.stringify(json) };
}

/** The call gets lost on its way. */
export function lost(kind: HttpErrorKind): (request: HttpRequest) => never {
  return (request) => {
    throw new HttpError(kind, request);
  };
}

type Answer = HttpReply | ((request: HttpRequest) => HttpReply | Promise<HttpReply>);

/** The key is the end of an address. */
export type Answers = Readonly<Record<string, Answer | readonly Answer[]>>;

/**
 * For tests: the whole app below its operations, with fresh settings and a backend in memory. It
 * gives the answers of an operation or path one after the other, and the last one from then on.
 */
export class MemoryBackend {
  readonly requests: HttpRequest[] = [];
  readonly network = memoryConnectivity();

  constructor(private readonly answers: Answers) {
    resetServices();
    preferences.replace(memoryPreferences());
    connectivity.replace(this.network);
    transport.replace({ send: (request) => this.#answer(request) });
  }

  /** What was sent as JSON, in order. */
  get bodies(): unknown[] {
    return this.requests.map(({ body }) => (typeof body === 'string' ? JSON.parse(body) : body));
  }

  async #answer(request: HttpRequest): Promise<HttpReply> {
    const name =
      Object.keys(this.answers).find((each) => request.address.href.endsWith(each)) ?? '';
    const earlier = this.requests.filter(
      ({ address }) => address.href === request.address.href,
    ).length;
    this.requests.push(request);
    const answers = [this.answers[name] ?? reply({}, { status: 404 })].flat() as Answer[];
    const answer = answers[Math.min(earlier, answers.length - 1)] as Answer;
    return typeof answer === 'function' ? answer(request) : answer;
  }
}
