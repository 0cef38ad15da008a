import { single } from '#/core/locator/services';
import { Announcements } from '#/core/state/announcements';

/** What came of changes whose page has closed, as a `Done` that names them. */
export const lateOutcomes = single(() => new Announcements());
