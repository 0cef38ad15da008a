export interface Timeouts {
  readonly connect: number;
  readonly send: number;
  readonly receive: number;
}

export interface HttpRequest {
  readonly method: 'GET' | 'POST' | 'PUT';
  readonly url: URL;
  readonly headers: Readonly<Record<string, string>>;
  /** A string, or a file or form that has its own content type. */
  readonly body?: string | Blob;
  readonly timeouts: Timeouts;
  /** Whether to return the response's body as a `Blob`. */
  readonly asFile?: boolean;
  readonly onSendProgress?: (sentBytes: number, total: number) => void;
  readonly signal?: AbortSignal;
  /**
   * Whether the request can be sent again, because the result is the same if the server receives it
   * twice.
   */
  readonly isIdempotent?: boolean;
  readonly firstSentAt?: number;
  readonly retriesLeft?: number;
}

export interface HttpReply {
  readonly status: number;
  readonly headers: Headers;
  readonly cookies: readonly string[];
  /** A string, a file, or JSON that the phone has already parsed. */
  readonly body: unknown;
}

/**
 * Sends requests over the network. Browsers, phones and tests have their own implementations.
 * Throws an `HttpError` if there is no response. Only downloads follow redirects, and another host
 * never receives the headers of the request.
 */
export interface Transport {
  send(request: HttpRequest): Promise<HttpReply>;
}
