import { IonButton, IonProgressBar } from '@ionic/react';
import { useBloc } from '#/core/state/useBloc';
import { text } from '#/messages/text';
import film from '#/shared/posts/cards/attachments/PostVideoPlayerView.module.css';
import { DashedBorderBox } from '#/views/small/DashedBorderBox';
import page from '#/views/theme/page.module.css';
import styles from './UploadVideo.module.css';
import { VideoRow } from './VideoRow';
import {
  DeleteLocalVideo,
  DeleteStoredVideo,
  VideoSelect,
  type VideoUploadBloc,
} from './videoUploadBloc';

const formats = [
  'format_support_1',
  'format_support_2',
  'format_support_3',
  'format_support_4',
] as const;

/** Uploads videos from this device. Shows the supported formats, the selected files and the progress. */
export function UploadVideo({ bloc }: { readonly bloc: VideoUploadBloc }) {
  const { videoList, videoAttachments, isUploading, progress } = useBloc(bloc, (state) => state);
  return (
    <div className={page.parts} role="tabpanel">
      <div className={styles.formats}>
        <p>{text('video_format_support')}</p>
        <ul>
          {formats.map((format) => (
            <li key={format}>{text(format)}</li>
          ))}
        </ul>
      </div>
      <DashedBorderBox>
        {isUploading ? (
          <div className={styles.box} role="status">
            <p>{text('please_wait_uploading_video')}</p>
            <IonProgressBar
              className={styles.progress}
              value={progress / 100}
              aria-label={text('upload_video')}
            />
          </div>
        ) : (
          <div className={videoList.length > 0 ? styles.box : styles.emptyBox}>
            <IonButton fill="outline" onClick={() => bloc.add(new VideoSelect())}>
              {text('browse_here')}
            </IonButton>
            <p>{text('click_here_browse')}</p>
          </div>
        )}
      </DashedBorderBox>
      <ul className={film.videos}>
        {!isUploading &&
          videoList.map(({ path, name }) => (
            <VideoRow
              key={path}
              name={name}
              onDelete={() => bloc.add(new DeleteLocalVideo({ path }))}
            />
          ))}
        {videoAttachments.map((video) => (
          <VideoRow
            key={video.src}
            name={video.name}
            onDelete={() => bloc.add(new DeleteStoredVideo({ video }))}
          />
        ))}
      </ul>
    </div>
  );
}
