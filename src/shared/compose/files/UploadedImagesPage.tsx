/*
 * Runs a separate attachments bloc for the photos on this page and hands the result back through
 * `close`. The incoming list enters the bloc as an event, the bloc uploads the files one by one,
 * and each state change renders the carousel and buttons again. Next returns the photos once they
 * are uploaded, while removing the last file closes the page without a result.
 */
import { IonButton } from '@ionic/react';
import { addCircleOutline, trashOutline } from 'ionicons/icons';
import { useEffect, useState } from 'react';
import { useBloc } from '#/core/state/useBloc';
import { useOwnedBloc } from '#/core/state/useOwnedBloc';
import { text } from '#/messages/text';
import type { PageProps } from '#/navigation/pages/pageTable';
import { Icon } from '#/views/art/Icon';
import { AppScaffold } from '#/views/frame/AppScaffold';
import { BarButton } from '#/views/frame/BarButton';
import { CommonAppBar } from '#/views/frame/CommonAppBar';
import { VisuallyHiddenTitle } from '#/views/frame/VisuallyHiddenTitle';
import { AttachmentsBloc, DeleteMedia, MediaAdded, RetryMedia } from './attachmentsBloc';
import { choosePhotos } from './chooseFiles';
import { PhotoCarousel } from './PhotoCarousel';
import styles from './UploadedImagesPage.module.css';

/** Lets the user review the selected photos while they are uploaded. */
export function UploadedImagesPage({ mediaList, close }: PageProps<'uploadMediaPage'>) {
  const bloc = useOwnedBloc(() => new AttachmentsBloc());
  const { mediaList: photos, isReady } = useBloc(bloc, (state) => state);
  // `void` drops the promise, because React would take a returned value for a cleanup function. If
  // the effect runs again, the bloc skips paths that it already holds.
  useEffect(() => void bloc.add(new MediaAdded({ mediaList })), [bloc, mediaList]);
  const addMore = async () => bloc.add(new MediaAdded({ mediaList: await choosePhotos() }));

  const [index, setIndex] = useState(0);
  // The index can be out of range after a deletion: with index 2 and two photos left, this gives
  // index 1. An empty list gives index -1 and thus `undefined`, which disables Delete and also
  // Next, although `isReady` is true for an empty list.
  const photo = photos[Math.min(index, photos.length - 1)];
  const remove = async () => {
    if (photo) await bloc.add(new DeleteMedia({ path: photo.path }));
    // Reads the bloc directly, because `photos` still holds the list from the render before the
    // deletion.
    if (bloc.state.isEmpty) close();
  };

  const title = text('photos');
  const nextButton = (
    <BarButton disabled={!photo || !isReady} onClick={() => close(photos)}>
      {text('next')}
    </BarButton>
  );
  return (
    <AppScaffold
      background="canvas"
      topBar={
        <CommonAppBar
          title={title}
          field={<VisuallyHiddenTitle>{title}</VisuallyHiddenTitle>}
          hasCloseIcon
          action={nextButton}
        />
      }
    >
      <div className={styles.page}>
        <PhotoCarousel
          photos={photos}
          onPageChange={setIndex}
          onRetry={({ path }) => bloc.add(new RetryMedia({ path }))}
        />
        <div className={styles.actions}>
          <IonButton
            // Render a new button for each photo, so that a double tap deletes only one.
            key={photo?.path}
            fill="clear"
            color="danger"
            disabled={!photo}
            onClick={remove}
          >
            <Icon slot="start" icon={trashOutline} />
            {text('delete_image')}
          </IonButton>
          <IonButton fill="clear" onClick={addMore}>
            <Icon slot="start" icon={addCircleOutline} />
            {text('add_image')}
          </IonButton>
        </div>
      </div>
    </AppScaffold>
  );
}
