/** An error response of the backend, in the format that the app expects. */
export class ErrorReply extends Error {
  constructor(
    readonly status: number,
    readonly code: string,
    message: string,
    /** A code that the app reacts to, such as "auth.token_error". */
    readonly messageId?: string,
  ) {
    super(message);
  }

  toResponse(): Response {
    const error = { status_code: this.status, error_code: this.code, message: this.message };
    const body = this.messageId ? { error_message_id: this.messageId, error } : { error };
    return Response.json(body, { status: this.status });
  }
}

export const sessionExpiredReply = () =>
  new ErrorReply(
    401,
    'AUTH-401',
    'Your session has ended. Please sign in again.',
    'auth.token_error',
  );
