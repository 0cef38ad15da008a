import { integer, list, text } from '#/core/records/fields';
import { record } from '#/core/records/record';

export class ServerErrorDetail extends record('ServerErrorDetail', {
  detail: text(),
  path: text(),
  serverErrorId: text(),
  serverStatusCode: integer(),
  message: text(),
  field: text(),
}) {}

/** What the backend says about a call that it refused. */
export class ServerError extends record('ServerError', {
  generalServerStatusCode: integer().optional(),
  generalServerErrorId: text().optional(),
  generalMessage: text().optional(),
  errors: list(ServerErrorDetail),
}) {}
