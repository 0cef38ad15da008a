import type { HttpError } from './httpError';
import type { HttpReply, HttpRequest } from './transport';

/** A step that every request of a client passes, and its reply or error afterwards, in one order. */
export interface Interceptor {
  /** Gives the request to send on. Throwing refuses it, and no step sees that as an error. */
  onRequest?(request: HttpRequest): HttpRequest | Promise<HttpRequest>;
  onReply?(reply: HttpReply, request: HttpRequest): void;
  /**
   * May answer the call with a reply after all, such as that of another attempt. `asked` is the request
   * before any step changed it.
   */
  onError?(
    error: HttpError,
    asked: HttpRequest,
    send: (request: HttpRequest) => Promise<HttpReply>,
  ): Promise<HttpReply | undefined> | undefined;
}
