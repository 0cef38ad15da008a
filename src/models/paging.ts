/*
 * Describes the paging details in replies: `next` is read from the nested `pagy_info` object.
 */
import { integer, nested } from '#/core/records/fields';
import { record } from '#/core/records/record';

export class PageInfo extends record('PageInfo', {
  next: integer('next'),
}) {}

export class Meta extends record('Meta', {
  pageInfo: nested(PageInfo, 'pagy_info'),
}) {}
