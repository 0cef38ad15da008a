/*
 * Models the backend's error response: optional general fields for the whole request, and a list
 * of details. `RemoteException` reads the general fields first, then the first detail.
 */
import { integer, list, string } from '#/core/records/fields';
import { record } from '#/core/records/record';

export class ServerErrorDetail extends record('ServerErrorDetail', {
  detail: string(),
  path: string(),
  serverErrorId: string(),
  serverStatusCode: integer(),
  message: string(),
  field: string(),
}) {}

export class ServerError extends record('ServerError', {
  generalServerStatusCode: integer().optional(),
  generalServerErrorId: string().optional(),
  generalMessage: string().optional(),
  errors: list(ServerErrorDetail),
}) {}
