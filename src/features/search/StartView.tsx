/*
 * Stacks ready-made searches about the user, the choice of a relation, and the recent searches.
 * Its only data is the query of recent searches. A press is passed on to a callback, so the parent
 * decides which search follows.
 */
import { documentAttachOutline, flashOutline, search, timeOutline } from 'ionicons/icons';
import { useQuery } from '#/core/state/useQuery';
import type { MessageKey } from '#/messages/table';
import { text } from '#/messages/text';
import { fetchRecentSearches } from '#/models/search/operations';
import type { HitKind, Relation } from '#/models/search/routes';
import { Icon } from '#/views/art/Icon';
import { LoadingPlaceholderList } from '#/views/loading/LoadingPlaceholderList';
import { QueryView } from '#/views/query/QueryView';
import { SheetOptionRow } from '#/views/small/SheetOptionRow';
import { RelationOptions } from './RelationOptions';
import { relationIcons } from './relations';
import styles from './StartView.module.css';

interface StartViewProps {
  /** Looks for what the user has to do with. */
  readonly onOneself: (by: Relation, kind?: HitKind) => void;
  /**
   * Reports only the relation. The person is still unknown at this point, unlike with `onOneself`,
   * where it is the user.
   */
  readonly onRelation: (relation: Relation) => void;
  /**
   * Receives the text of a recent search exactly as it was loaded, without trimming.
   */
  readonly onText: (text: string) => void;
}

/** What can be found without typing. */
export function StartView({ onOneself, onRelation, onText }: StartViewProps) {
  // The operation takes no input, hence `undefined`. The query starts when this view is rendered,
  // not when the user reaches the section.
  const recent = useQuery(fetchRecentSearches, undefined);
  // The two rows with `posted` differ only in their kind: one asks for `attachments`, the other
  // leaves the kind to the parent. The heading of the recent searches stands outside the query
  // view, so it stays visible while they load and also when there are none.
  return (
    <>
      <Heading icon={flashOutline} title="quick_searches" />
      <SheetOptionRow
        icon={<Icon icon={relationIcons.tagged} />}
        label={text('post_mention_me')}
        onPress={() => onOneself('tagged')}
      />
      <SheetOptionRow
        icon={<Icon icon={documentAttachOutline} />}
        label={text('file_upload_me')}
        onPress={() => onOneself('posted', 'attachments')}
      />
      <SheetOptionRow
        icon={<Icon icon={relationIcons.posted} />}
        label={text('post_created_me')}
        onPress={() => onOneself('posted')}
      />
      <RelationOptions onRelation={onRelation} />
      <Heading icon={search} title="recent_searches" />
      <QueryView query={recent} loading={<LoadingPlaceholderList tile="bars" count={3} />}>
        {(searches) =>
          searches.map(({ serachText }) => (
            <SheetOptionRow
              key={serachText}
              icon={<Icon icon={timeOutline} />}
              label={serachText}
              onPress={() => onText(serachText)}
            />
          ))
        }
      </QueryView>
    </>
  );
}

/**
 * Takes a message key instead of a text, so a title that is missing from the message table is a
 * type error.
 */
const Heading = ({ icon, title }: { readonly icon: string; readonly title: MessageKey }) => (
  <h2 className={styles.heading}>
    <Icon icon={icon} />
    {text(title)}
  </h2>
);
