import { text } from '#/messages/text';
import { Padlock } from '#/views/art/Padlock';
import { EmptyState } from '#/views/loading/EmptyState';

/** Stands in place of a page that the company has switched off for this person. */
export function NoPageAccessView() {
  return <EmptyState picture={<Padlock />} message={text('no_page_access')} />;
}
