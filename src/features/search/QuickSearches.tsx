/*
 * Offers three ready-made searches about the user as rows. Each row only reports a relation, and
 * for files also a kind, to the parent, which knows the user and runs the search.
 */
import { documentAttachOutline, flashOutline } from 'ionicons/icons';
import { text } from '#/messages/text';
import type { HitKind, Relation } from '#/models/search/routes';
import { Icon } from '#/views/art/Icon';
import { SheetOptionRow } from '#/views/small/SheetOptionRow';
import { relationIcons } from './relations';
import { SearchHeading } from './SearchHeading';

interface QuickSearchesProps {
  /**
   * Files and posts of the user share the relation `posted`, and only the kind sets them apart.
   * Without a kind, the search page falls back to the one it used last.
   */
  readonly onSearchOwn: (relation: Relation, kind?: HitKind) => void;
}

export const QuickSearches = ({ onSearchOwn }: QuickSearchesProps) => (
  <>
    <SearchHeading icon={flashOutline} title="quick_searches" />
    <SheetOptionRow
      icon={<Icon icon={relationIcons.tagged} />}
      label={text('post_mention_me')}
      onPress={() => onSearchOwn('tagged')}
    />
    <SheetOptionRow
      icon={<Icon icon={documentAttachOutline} />}
      label={text('file_upload_me')}
      onPress={() => onSearchOwn('posted', 'attachments')}
    />
    <SheetOptionRow
      icon={<Icon icon={relationIcons.posted} />}
      label={text('post_created_me')}
      onPress={() => onSearchOwn('posted')}
    />
  </>
);
