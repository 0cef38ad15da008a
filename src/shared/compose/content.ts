import { nested } from '#/core/records/fields';
import { record } from '#/core/records/record';
import { MentionText } from '#/core/rich-text/mentionText';
import { AttachmentsState } from './files/attachmentsState';
import { LinkPreviewState } from './links/linkPreviewBloc';

/** A post or a comment while it is written, or written anew. */
export class Content extends record('Content', {
  message: nested(MentionText),
  files: nested(AttachmentsState),
  /** The page that it leads to. */
  link: nested(LinkPreviewState),
}) {
  /** What has waited for its writer. An older version of the app may have kept it in another form. */
  static fromDraft(draftData: unknown): Content | undefined {
    try {
      return draftData ? Content.fromJson(draftData) : undefined;
    } catch {
      return undefined;
    }
  }
}
