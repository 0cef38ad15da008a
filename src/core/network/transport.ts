export interface Timeouts {
  readonly connect: number;
  readonly send: number;
  readonly receive: number;
}

export interface HttpRequest {
  readonly method: 'GET' | 'POST' | 'PUT';
  readonly url: URL;
  readonly headers: Readonly<Record<string, string>>;
  /** A text, or a file or form that brings its own content type. */
  readonly body?: string | Blob;
  readonly timeouts: Timeouts;
  /** The reply's body is wanted as a `Blob`. */
  readonly asFile?: boolean;
  readonly onSendProgress?: (sent: number, total: number) => void;
  readonly signal?: AbortSignal;
  /** Whether the call may reach the server twice without doing anything twice. */
  readonly isIdempotent?: boolean;
  /** When it was sent for the first time. */
  readonly firstSentAt?: number;
  /** How often it may still be sent again. */
  readonly retriesLeft?: number;
}

export interface HttpReply {
  readonly status: number;
  readonly headers: Headers;
  /** Every "Set-Cookie" of the reply, in the order received. */
  readonly cookies: readonly string[];
  /** A text or a file; a phone may have parsed JSON already. */
  readonly body: unknown;
}

/**
 * The way to the network: the one thing that differs between browser, phone and test. It throws an
 * `HttpError` when no reply came. Redirects are followed for files only, and the headers of a
 * request never follow one to another host.
 */
export interface Transport {
  send(request: HttpRequest): Promise<HttpReply>;
}
