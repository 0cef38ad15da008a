/*
 * Shows two mention fields, one filled with a sample post and one for an empty comment. Both are
 * controlled by state in this component. Sending the comment turns it into a rich text message,
 * which appears between the fields, and then clears the input.
 */
import { useState } from 'react';
import { MentionText } from '#/core/rich-text/mentionText';
import { coreValue, person, sampleMessage } from '#/core/rich-text/sampleMessage';
import { toEditableText } from '#/core/rich-text/toEditableText';
import { writeRichText } from '#/core/rich-text/writeRichText';
import { text } from '#/messages/text';
import { SuggestionPosition } from '#/models/enumerations';
import { MentionTextField } from '#/shared/compose/mentions/MentionTextField';
import { RichTextView } from '#/views/rich-text/RichTextView';
import { GallerySection } from '../GallerySection';
import styles from '../GallerySection.module.css';

/**
 * Each mark names a piece of its block's text, so the two strings must stay identical when a
 * sample is edited. The last block is Arabic, to try right-to-left text in the same field.
 */
const sampleText = sampleMessage(
  { text: 'Thank you Maya Lindqvist', marks: [['Maya Lindqvist', person('Maya Lindqvist', '7')]] },
  { text: 'This is #ownit 🎉', marks: [['#ownit', coreValue('#ownit', '3')]] },
  { text: 'شكرًا محمد علي', marks: [['محمد علي', person('محمد علي', '9')]] },
);

export function EditorSection() {
  // The function form converts the sample for the first render and not again while typing.
  const [post, setPost] = useState(() => toEditableText(sampleText));
  const [comment, setComment] = useState(new MentionText());
  // Stays undefined until the first comment is sent, and until then no `RichTextView` is rendered.
  const [sent, setSent] = useState<string>();
  return (
    <GallerySection name="Writing">
      <MentionTextField
        value={post}
        onChange={setPost}
        groupId=""
        hint={text('create_post_hint')}
        minLines={5}
        maxLines={25}
      />
      <div className={styles.wide} style={{ minHeight: '20rem' }}>
        {sent && <RichTextView message={sent} />}
      </div>
      <MentionTextField
        value={comment}
        onChange={setComment}
        groupId=""
        hint={text('add_your_comment')}
        suggestionPosition={SuggestionPosition.Top}
        maxLines={5}
        onSend={() => {
          // The view takes its message as a string, hence the serialization. `comment` is the
          // value of this render, so clearing the field afterwards doesn't affect what is shown.
          setSent(JSON.stringify(writeRichText(comment, '')));
          setComment(new MentionText());
        }}
      />
    </GallerySection>
  );
}
