import type { Company } from '../company/company';
import type { Person } from '../company/people/person';
import type { Variables } from './variables';

export interface Context {
  readonly company: Company;
  /** Who asks. */
  readonly user: Person;
  /** What came along with the call. */
  readonly files: readonly File[];
  /** The full address of a picture or file in the media store; blank where there is none. */
  readonly media: (path: string) => string;
  /** The full address of anything else under the service's base address. */
  readonly address: (path: string) => string;
}

interface Reply {
  toJson(): object;
}
type Answer = Reply | { readonly data: Reply };

/**
 * The operations of one area, by name. Each answers with the app's own reply record; where the
 * app reads only what stands under "data", that record is wrapped as `{ data: record }`.
 */
export type Operations = Readonly<
  Record<string, (variables: Variables, context: Context) => Answer | Promise<Answer>>
>;
