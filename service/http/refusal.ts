/** An error reply of the backend, in the form that the app's network layer reads. */
export class Refusal extends Error {
  constructor(
    readonly status: number,
    readonly code: string,
    message: string,
    /** Says what the app itself must do about it, as "auth.token_error" does. */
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

export const sessionOver = () =>
  new Refusal(401, 'AUTH-401', 'Your session has ended. Please sign in again.', 'auth.token_error');
