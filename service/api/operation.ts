import type { Company } from '../company/company';
import type { Person } from '../company/people/person';
import type { Variables } from './variables';

export interface OperationContext {
  readonly company: Company;
  readonly user: Person;
  /** Files that were uploaded with the request. */
  readonly files: readonly File[];
  /** Returns the full URL of a file in the media store, or an empty string if the path is empty. */
  readonly mediaUrl: (path: string) => string;
  /** Returns the full URL of any other path below the backend's base URL. */
  readonly baseUrl: (path: string) => string;
}

interface Reply {
  toJson(): object;
}
type OperationReply = Reply | { readonly data: Reply };

/**
 * The operations of one area, by name. Each returns the response record of the app. If the app
 * reads only the content of "data", the operation returns `{ data: record }`.
 */
export type OperationTable = Readonly<
  Record<
    string,
    (variables: Variables, context: OperationContext) => OperationReply | Promise<OperationReply>
  >
>;
