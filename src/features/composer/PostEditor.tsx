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

/**
 * Milliseconds until the page transition has ended. On phones, an earlier focus opens the keyboard, which
 * shifts the page.
 */
const FOCUS_DELAY_MS = matchMedia('(pointer: coarse)').matches ? 1000 : 0;

interface PostEditorProps {
  readonly editor: MessageEditor;
  readonly groupId: string;
  readonly hint: string;
  readonly minLines: number;
  readonly maxLines: number;
  /** Whether the post is being sent. The editor is disabled, since later changes would be lost. */
  readonly isBusy: boolean;
  /** Whether the post forwards another one. The link to that one can't be removed. */
  readonly isForward?: boolean;
  /** Shown above the text field. */
  readonly children: ReactNode;
}

export function PostEditor(props: PostEditorProps) {
  const { editor, isForward, isBusy, children, ...textField } = props;
  const { content, setMessage, filesBloc, linkBloc } = editor;
  const { message, files } = content;
  const canAddVideos = useHasPermission('videoUploads');
  const field = useRef<HTMLElement>(null);
  const { isTopEntry } = use(PageContext);
  const body = useRef<HTMLDivElement>(null);
  useTimeout(() => {
    // Don't move the focus if the user has already moved it with the keyboard.
    const hasMovedFocus = body.current?.closest('.ion-page')?.querySelector(':focus:not(h1)');
    if (isTopEntry() && !hasMovedFocus) field.current?.focus();
  }, FOCUS_DELAY_MS);
  const focusField = ({ target, currentTarget }: MouseEvent) => {
    if (target === currentTarget) field.current?.focus();
  };
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions lint/a11y/useKeyWithClickEvents: clicks beside the text only focus the field
    <div ref={body} className={styles.body} inert={isBusy} onClick={focusField}>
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
        <LinkPreview bloc={linkBloc} isRemovable={!isForward} allowsVideos={canAddVideos} />
      )}
    </div>
  );
}
