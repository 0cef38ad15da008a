import { text } from '#/messages/text';
import { LabeledTextField } from '#/views/input/LabeledTextField';
import page from '#/views/theme/page.module.css';
import styles from './EmbedVideo.module.css';
import { isEmbeddable } from './isEmbeddable';

interface EmbedVideoProps {
  readonly url: string;
  readonly onChange: (url: string) => void;
}

export function EmbedVideo({ url, onChange }: EmbedVideoProps) {
  const isWrong = url !== '' && !isEmbeddable(url);
  return (
    <div className={page.parts} role="tabpanel">
      <LabeledTextField
        value={url}
        onChange={onChange}
        hint={text('paste_url_here')}
        keyboard="url"
        errorText={isWrong ? text('not_valid_url') : undefined}
      />
      <p className={styles.help}>{text('embed_video_description')}</p>
      <section className={styles.note}>
        <h2>{text('note')}</h2>
        <p>{text('embed_video_note')}</p>
      </section>
    </div>
  );
}
