/*
 * Renders a paged list of recognitions, whether they are awards or appreciations. The list view
 * calls the child function with a recognition, which becomes an entry inside a card that links to
 * its post. What to show for an empty list is left to the caller.
 */
import type { ReactNode } from 'react';
import { text } from '#/messages/text';
import { formatDate } from '#/views/format/dates';
import { AppPagedListView } from '#/views/list/AppPagedListView';
import type { Pagination } from '#/views/list/pagination';
import { LoadingPlaceholderList } from '#/views/loading/LoadingPlaceholderList';
import { AvatarImageView } from '#/views/media/AvatarImageView';
import { NetworkImageView } from '#/views/media/NetworkImageView';
import { PictureHeading } from '../PictureHeading';
import { PostLink } from './PostLink';
import styles from './RecognitionList.module.css';
import type { Recognition } from './recognition';

interface RecognitionListProps {
  readonly recognitions: Pagination<Recognition>;
  readonly empty: ReactNode;
}

/**
 * The cards get no `closeAndRun`, so a click opens the post directly, with this page still in
 * place.
 */
export function RecognitionList({ recognitions, empty }: RecognitionListProps) {
  return (
    <AppPagedListView
      pagination={recognitions}
      loading={<LoadingPlaceholderList tile="avatarAndThreeBars" count={5} />}
      empty={empty}
    >
      {(recognition) => (
        <div className={styles.entry}>
          <PostLink recognition={recognition}>
            <Entry {...recognition} />
          </PostLink>
        </div>
      )}
    </AppPagedListView>
  );
}

/**
 * The giver's line is left out when there is no name, so that "by" never stands alone. `bdi` and
 * `dir="auto"` let names and messages in a right-to-left script keep their own direction without
 * reordering the text around them.
 */
function Entry({ picture, name, date, message, giver }: Recognition) {
  return (
    <>
      <PictureHeading
        picture={<NetworkImageView source={picture} width={45} height={45} fit="contain" />}
        name={name}
        detail={formatDate(date, 'dd MMMM, yyyy')}
        isDetailFirst
      />
      {message && <span dir="auto">{message}</span>}
      {giver.name && (
        <span className={styles.giver}>
          {text('by')}
          <AvatarImageView url={giver.picture} name={giver.name} size={20} />
          <bdi>{giver.name}</bdi>
        </span>
      )}
    </>
  );
}
