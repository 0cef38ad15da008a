/*
 * Replaces the transport with one that answers from a table and records what it receives. The
 * constructor installs it along with fresh preferences and a controllable network, so a test
 * creates the backend first and then changes settings or makes calls. `jsonReply` and `failWith`
 * build the entries of the table.
 */
import { connectivity } from '#/core/device';
import { resetServices } from '#/core/locator/services';
import { memoryPreferences } from '#/core/preferences/appPreferences';
import { preferences } from '#/core/preferences/preferences';
import { memoryConnectivity } from '#/platform/memory/connectivity';
import { transport } from './clients';
import { HttpError, type HttpErrorKind } from './httpError';
import type { HttpReply, HttpRequest } from './transport';

interface ReplyOptions {
  readonly status?: number;
  readonly cookies?: readonly string[];
}

export function jsonReply(
  json: unknown,
  { status = 200, cookies = [] }: ReplyOptions = {},
): HttpReply {
  const headers = new Headers({ 'content-type': 'application/json' });
  return { status, headers, cookies, body: JSON.stringify(json) };
}

/**
 * The error is created per call, because it has to contain the request that failed.
 */
export function failWith(kind: HttpErrorKind): (request: HttpRequest) => never {
  return (request) => {
    throw new HttpError(kind, request);
  };
}

type MockReply = HttpReply | ((request: HttpRequest) => HttpReply | Promise<HttpReply>);

/** Maps the ends of URLs to their responses. */
export type MockReplies = Readonly<Record<string, MockReply | readonly MockReply[]>>;

/**
 * A fake backend for tests, which also resets the services and preferences. If a URL has several
 * responses, they are returned one after the other, and the last one is repeated.
 */
export class MemoryBackend {
  readonly requests: HttpRequest[] = [];
  readonly network = memoryConnectivity();

  /**
   * Creating another backend replaces the transport, network and preferences of the previous one.
   */
  constructor(private readonly replies: MockReplies) {
    resetServices();
    preferences.replace(memoryPreferences());
    connectivity.replace(this.network);
    transport.replace({ send: (request) => this.#respond(request) });
  }

  /**
   * Text bodies are parsed as JSON, while others, such as a form's `Blob`, are returned as they
   * are.
   */
  get sentBodies(): unknown[] {
    return this.requests.map(({ body }) => (typeof body === 'string' ? JSON.parse(body) : body));
  }

  async #respond(request: HttpRequest): Promise<HttpReply> {
    // The first matching key wins, so a longer ending must be listed before a shorter one that it
    // contains.
    const name =
      Object.keys(this.replies).find((urlEnd) => request.url.href.endsWith(urlEnd)) ?? '';
    // Counted before the request is added, and by complete URL. Two URLs that share a key
    // therefore each start with its first response.
    const earlierCount = this.requests.filter(({ url }) => url.href === request.url.href).length;
    this.requests.push(request);
    const replies = [this.replies[name] ?? jsonReply({}, { status: 404 })].flat() as MockReply[];
    // With two responses, the counts 0, 1 and 2 select the indexes 0, 1 and 1.
    const mockReply = replies[Math.min(earlierCount, replies.length - 1)] as MockReply;
    return typeof mockReply === 'function' ? mockReply(request) : mockReply;
  }
}
