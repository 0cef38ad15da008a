import { Observable } from '#/core/observable';
import type { GroupDetailsEntity } from './records';

/** The group that the user has selected for the home tab. `undefined` stands for "Home". */
export const selectedHomeGroup = new Observable<GroupDetailsEntity | undefined>(undefined);
