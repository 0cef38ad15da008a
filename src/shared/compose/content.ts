import { nested } from '#/core/records/fields';
import { record } from '#/core/records/record';
import { MentionText } from '#/core/rich-text/mentionText';
import { AttachmentsState } from './files/attachmentsState';
import { LinkPreviewState } from './links/linkPreviewBloc';

/** The content of a post or comment in the editor. */
export class Content extends record('Content', {
  message: nested(MentionText),
  files: nested(AttachmentsState),
  /** The preview of a link in the text. */
  link: nested(LinkPreviewState),
}) {
  /**
   * Restores the content of a draft. Returns `undefined` if an older version of the app has stored it in
   * another format.
   */
  static fromDraft(draftData: unknown): Content | undefined {
    try {
      return draftData ? Content.fromJson(draftData) : undefined;
    } catch {
      return undefined;
    }
  }
}
