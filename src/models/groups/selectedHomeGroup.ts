import { Observable } from '#/core/observable';
import type { GroupDetailsEntity } from './records';

/** The group that the user has picked for the home tab; none while that shows "Home". */
export const selectedHomeGroup = new Observable<GroupDetailsEntity | undefined>(undefined);
