import { nested } from '#/core/records/fields';
import { record } from '#/core/records/record';
import { MentionText } from '#/core/rich-text/mentionText';
import type { GetThumbnailModel } from '#/models/media/records';
import { AttachmentsState } from './files/attachmentsBloc';
import { LinkPreviewState } from './links/linkPreviewBloc';

/** A post or a comment while it is written, or written anew. */
export interface Content {
  readonly message: MentionText;
  readonly files: AttachmentsState;
  /** The page that it leads to. */
  readonly link: GetThumbnailModel;
}

/** The same as it waits for its writer. */
export class KeptContent extends record('KeptContent', {
  message: nested(MentionText),
  files: nested(AttachmentsState),
  link: nested(LinkPreviewState),
}) {
  /** What an older version of the app has kept may have another form. */
  static from(found: unknown): KeptContent | undefined {
    try {
      return found ? KeptContent.fromJson(found) : undefined;
    } catch {
      return undefined;
    }
  }
}
