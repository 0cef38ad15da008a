/*
 * Maps a core value post to the props of `RecognitionCard`. The tagged colleagues become the
 * recipients, and the first attachment supplies the icon and name of the value. Pressing the card
 * opens the post.
 */
import { parseRawContent } from '#/core/rich-text/parseRawContent';
import { text } from '#/messages/text';
import type { CoreValueDomain } from '#/models/awards/records';
import { openPostById } from '#/shared/posts/actions/openPost';
import { useClock } from '#/views/format/clock';
import { feedRelativeTimeText } from '#/views/format/relativeTime';
import { RecognitionCard } from './RecognitionCard';

/** A post that thanks colleagues for a core value. */
export function CoreValueCard({ post }: { readonly post: CoreValueDomain }) {
  const { attachments, tags, updatedAt } = post;
  // Without attachments, the name falls back to an empty text, and `RecognitionCard` then leaves
  // out the line with the reason.
  const [value] = attachments;
  return (
    <RecognitionCard
      icon={value?.src ?? ''}
      people={tags.map(({ userId, employeeFullName, profileImageDp }) => {
        return { id: userId, name: employeeFullName, picture: profileImageDp };
      })}
      time={useClock(() => feedRelativeTimeText(updatedAt))}
      recipientNames={tags.length < 2 ? tags[0]?.employeeFullName : text('teams')}
      reasons={[[text('for_'), value?.name ?? '']]}
      message={parseRawContent(post.message).blocks[0]?.text}
      onPress={() => openPostById(post.feedId, post.groupId)}
    />
  );
}
