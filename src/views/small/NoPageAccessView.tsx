import { text } from '#/messages/text';
import { Padlock } from '#/views/art/Padlock';
import { EmptyState } from '#/views/loading/EmptyState';

/** Replaces a page that the company has disabled for the user. */
export function NoPageAccessView() {
  return <EmptyState picture={<Padlock />} message={text('no_page_access')} />;
}
