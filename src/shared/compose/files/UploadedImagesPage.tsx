import { IonButton } from '@ionic/react';
import { addCircleOutline, trashOutline } from 'ionicons/icons';
import { useEffect, useState } from 'react';
import { useBloc } from '#/core/state/useBloc';
import { useOwnedBloc } from '#/core/state/useOwnedBloc';
import { text } from '#/messages/text';
import type { LocalFilesEntity } from '#/models/media/records';
import type { Close } from '#/navigation/pages/pageTable';
import { Icon } from '#/views/art/Icon';
import { AppScaffold } from '#/views/frame/AppScaffold';
import { BarButton } from '#/views/frame/BarButton';
import { CommonAppBar } from '#/views/frame/CommonAppBar';
import { UnseenTitle } from '#/views/frame/UnseenTitle';
import {
  MediaUploadBloc,
  UploadMediaAddImage,
  UploadMediaDeleteImage,
  UploadMediaInitiated,
  UploadMediaNext,
  UploadMediaRetryImage,
} from './mediaUploadBloc';
import { PhotoCarousel } from './PhotoCarousel';
import styles from './UploadedImagesPage.module.css';

interface UploadedImagesPageProps {
  /** Just picked; the page closes with them, and with what was added, once all are stored. */
  readonly mediaList: readonly LocalFilesEntity[];
  readonly close: Close<readonly LocalFilesEntity[]>;
}

/** The photos that are to go with a text, to look through while they are stored. */
export function UploadedImagesPage({ mediaList, close }: UploadedImagesPageProps) {
  const bloc = useOwnedBloc(() => new MediaUploadBloc(close));
  const { uploadedMediaList: photos, isReady } = useBloc(bloc, (state) => state);
  useEffect(() => void bloc.add(new UploadMediaInitiated({ mediaList })), [bloc, mediaList]);

  const [place, setPlace] = useState(0);
  const current = Math.min(place, photos.length - 1);
  const localFile = photos[current];

  const title = text('photos');
  const next = (
    <BarButton disabled={!isReady} onClick={() => bloc.add(new UploadMediaNext())}>
      {text('next')}
    </BarButton>
  );
  return (
    <AppScaffold
      background="canvas"
      topBar={
        <CommonAppBar
          title={title}
          field={<UnseenTitle>{title}</UnseenTitle>}
          isClosing
          action={next}
        />
      }
    >
      <div className={styles.page}>
        <PhotoCarousel
          photos={photos}
          current={current}
          onMove={setPlace}
          onRetry={(photo) => bloc.add(new UploadMediaRetryImage({ localFile: photo }))}
        />
        <div className={styles.actions}>
          <IonButton
            fill="clear"
            color="danger"
            disabled={!localFile}
            onClick={() => bloc.add(new UploadMediaDeleteImage({ localFile }))}
          >
            <Icon slot="start" icon={trashOutline} />
            {text('delete_image')}
          </IonButton>
          <IonButton fill="clear" onClick={() => bloc.add(new UploadMediaAddImage())}>
            <Icon slot="start" icon={addCircleOutline} />
            {text('add_image')}
          </IonButton>
        </div>
      </div>
    </AppScaffold>
  );
}
