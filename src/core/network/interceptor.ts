import type { HttpError } from './httpError';
import type { HttpReply, HttpRequest } from './transport';

export interface Interceptor {
  /**
   * Returns the request to send. If it throws, the request isn't sent, and `onError` isn't called.
   */
  onRequest?(request: HttpRequest): HttpRequest | Promise<HttpRequest>;
  onReply?(reply: HttpReply, request: HttpRequest): void;
  /**
   * Can return a response instead of the error, for example by sending the request again.
   * `originalRequest` is the request before the interceptors have changed it.
   */
  onError?(
    error: HttpError,
    originalRequest: HttpRequest,
    send: (request: HttpRequest) => Promise<HttpReply>,
  ): Promise<HttpReply | undefined> | undefined;
}
