/*
 * Runs each request through a chain of interceptors around one call of the transport. On the way
 * out, each step receives the request that the previous one returned. An accepted reply is shown
 * to all steps, while a failure is offered to them in turn until one supplies a reply. If none
 * does, the error is thrown.
 */
import { ConnectivityInterceptor } from './connectivityInterceptor';
import { HttpError } from './httpError';
import type { Interceptor } from './interceptor';
import { RetryInterceptor } from './retryInterceptor';
import type { HttpReply, HttpRequest, Timeouts, Transport } from './transport';

type NewRequest = Pick<HttpRequest, 'method' | 'url'> & Partial<HttpRequest>;

export interface HttpClient {
  send(request: NewRequest): Promise<HttpReply>;
}

interface ClientOptions {
  readonly transport: Transport;
  readonly isConnected: () => Promise<boolean>;
  readonly timeouts?: Timeouts;
}

export const equalTimeouts = (limit: number): Timeouts => ({
  connect: limit,
  send: limit,
  receive: limit,
});

/**
 * Creates a client. Its requests pass through the interceptors for retries and connectivity, and
 * then through the given ones.
 */
export function createHttpClient(
  interceptors: readonly Interceptor[],
  { transport, isConnected, timeouts = equalTimeouts(30_000) }: ClientOptions,
): HttpClient {
  // Retries come first, so a successful retry hides the error from the later steps. Connectivity
  // is checked before the given interceptors do any work.
  const steps: readonly Interceptor[] = [
    new RetryInterceptor(),
    new ConnectivityInterceptor(isConnected),
    ...interceptors,
  ];

  async function send(originalRequest: HttpRequest): Promise<HttpReply> {
    let request = originalRequest;
    for (const step of steps) request = (await step.onRequest?.(request)) ?? request;
    const outcome = await attempt(request);
    if (!(outcome instanceof HttpError)) {
      for (const step of steps) step.onReply?.(outcome, request);
      return outcome;
    }
    for (const step of steps) {
      // The original request is passed on, because `send` runs all steps again and would otherwise
      // apply their changes twice.
      const reply = await step.onError?.(outcome, originalRequest, send);
      if (reply) return reply;
    }
    throw outcome;
  }

  // Returns failures as values, so that `send` can offer them to the steps.
  async function attempt(request: HttpRequest): Promise<HttpReply | HttpError> {
    try {
      const reply = await transport.send(request);
      const isAccepted = reply.status >= 200 && reply.status < 300;
      return isAccepted ? reply : new HttpError('badStatus', request, { reply });
    } catch (cause) {
      return cause instanceof HttpError ? cause : new HttpError('unknown', request, { cause });
    }
  }

  return {
    // A retry calls the inner `send` directly, so `firstSentAt` keeps the time of the first
    // attempt.
    send: ({ headers = {}, ...request }) =>
      send({ timeouts, firstSentAt: Date.now(), ...request, headers }),
  };
}
