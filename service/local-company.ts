import type { Call, Handler } from './call';
import { Company } from './company/company';
import { forward } from './http/forward';
import { type Answer, ConnectionLost } from './http/listener';
import { withMovedHeaders } from './http/moved-headers';
import { Refusal } from './http/refusal';
import { routes } from './routes';
import { BadDays } from './troubles';

export interface Settings {
  /** Whether the app's configuration names a sign-in page on the web. */
  readonly webSignIn?: boolean;
  /** The base address of a real backend, which then answers instead of the local company. */
  readonly backend?: string;
  /** With how many posts the company's feed begins. */
  readonly feedLength?: number;
  /** The name under which the server listens; only this machine reaches it when unset. */
  readonly host?: string;
  /** Answers what belongs to nobody else: the built app. */
  readonly website?: Answer;
}

/** An operation that has arrived, and how it was answered; status 0 stands for not at all. */
export interface Received {
  readonly operation: string;
  readonly status: number;
}

/** The company's backend, its website and its media store, behind one function. */
export class LocalCompany {
  company: Company;
  webSignIn: boolean;
  /** Changes to the operators' switches, by key. */
  configuration: Readonly<Record<string, object>> = {};
  readonly badDays = new BadDays();
  received: Received[] = [];

  constructor(readonly settings: Settings = {}) {
    this.company = new Company(settings.feedLength);
    this.webSignIn = settings.webSignIn ?? false;
  }

  readonly fetch: Answer = withMovedHeaders(async (request) => {
    try {
      return await this.answer(request);
    } catch (error) {
      if (error instanceof Refusal) return error.toResponse();
      if (error instanceof ConnectionLost) throw error;
      console.error(error);
      return new Refusal(500, 'COMPANY-500', 'Something went wrong here.').toResponse();
    }
  });

  /** Begins anew: everybody signed out, everything said and done forgotten, no more bad days. */
  reset(): void {
    this.company = new Company(this.settings.feedLength);
    this.webSignIn = this.settings.webSignIn ?? false;
    this.configuration = {};
    this.badDays.replace({});
    this.received = [];
  }

  /** Carries out an operation as the day allows, and writes down that it came. */
  async receive(operation: string, answer: () => Promise<Response>): Promise<Response> {
    const { received } = this;
    let status = 0;
    try {
      const response = await this.badDays.pass(operation, answer);
      status = response.status;
      return response;
    } catch (error) {
      if (error instanceof Refusal) status = error.status;
      throw error;
    } finally {
      received.push({ operation, status });
    }
  }

  private async answer(request: Request): Promise<Response> {
    const url = new URL(request.url);
    const { backend, website } = this.settings;
    if (backend && ofDeployment.test(url.pathname)) return forward(request, backend);
    const hasPlace = !backend || url.pathname.startsWith('/public/');
    const found = hasPlace && findRoute(request.method, url.pathname);
    if (found) {
      const { handler, parts } = found;
      const call: Call = { request, url, parts, local: this, company: this.company };
      return handler(call);
    }
    return website?.(request) ?? new Response('Not found', { status: 404 });
  }
}

/**
 * What a real deployment answers itself: its backend, its configuration, and the links that sign in.
 * Nothing of the made-up company stands beside it but the way to the site of the app's makers.
 */
const ofDeployment = /^\/(chef|config|justlogin-sso)\//;

/** Whether an address is the local company's own, and not a page or file of the app. */
export const isServiceAddress = (method: string, path: string) => Boolean(findRoute(method, path));

function findRoute(
  method: string,
  path: string,
): { handler: Handler; parts: readonly string[] } | undefined {
  for (const [methods, pattern, handler] of routes) {
    const match = methods.includes(method) && pattern.exec(path);
    if (match) return { handler, parts: match.slice(1) };
  }
  return undefined;
}
