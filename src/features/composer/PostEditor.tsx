import { type MouseEvent, type ReactNode, use, useRef } from 'react';
import { useTimeout } from '#/core/state/useTimeout';
import { useHasPermission } from '#/models/access/permissions';
import { DeleteAttachment } from '#/shared/compose/files/attachmentsBloc';
import { LinkPreview } from '#/shared/compose/links/LinkPreview';
import { MentionTextField } from '#/shared/compose/mentions/MentionTextField';
import type { MessageEditor } from '#/shared/compose/useMessageEditor';
import { PageContext } from '#/views/frame/PageContext';
import styles from './PostEditor.module.css';
import { VideoRow } from './video/VideoRow';

/** The page has come to rest by then, and a phone's keyboard doesn't move it. */
const FOCUS_DELAY_MS = 1000;

interface PostEditorProps {
  readonly writing: MessageEditor;
  readonly groupId: string;
  readonly hint: string;
  readonly minLines: number;
  readonly maxLines: number;
  /** The post is on its way: what is typed from now on would get lost. */
  readonly isBusy: boolean;
  /** The post forwards another one, so the link to that one stays. */
  readonly isForward?: boolean;
  /** What stands above the words. */
  readonly children: ReactNode;
}

/** What a post says, with its films or else with what is behind its link. */
export function PostEditor(props: PostEditorProps) {
  const { writing, isForward, isBusy, children, ...textField } = props;
  const { content, setMessage, filesBloc, linkBloc } = writing;
  const { message, files } = content;
  const hasFilms = useHasPermission('videoUploads');
  const field = useRef<HTMLElement>(null);
  const { isTopEntry } = use(PageContext);
  const body = useRef<HTMLDivElement>(null);
  useTimeout(() => {
    // Whoever uses the keyboard may have gone on from the title by then.
    const hasGoneOn = body.current?.closest('.ion-page')?.querySelector(':focus:not(h1)');
    if (isTopEntry() && !hasGoneOn) field.current?.focus();
  }, FOCUS_DELAY_MS);
  const write = ({ target, currentTarget }: MouseEvent) => {
    if (target === currentTarget) field.current?.focus();
  };
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions lint/a11y/useKeyWithClickEvents: only a larger way into the field
    <div ref={body} className={styles.body} inert={isBusy} onClick={write}>
      {children}
      <MentionTextField {...textField} ref={field} value={message} onChange={setMessage} />
      {files.videoAttachments.length > 0 && (
        <ul className={styles.videos}>
          {files.videoAttachments.map((video) => (
            <VideoRow
              key={video.src}
              name={video.name}
              onDelete={() => filesBloc.add(new DeleteAttachment({ attachment: video }))}
            />
          ))}
        </ul>
      )}
      {files.isEmpty && (
        <LinkPreview bloc={linkBloc} isRemovable={!isForward} allowsVideos={hasFilms} />
      )}
    </div>
  );
}
