/*
 * Puts the editor and file sections above a list of sample messages that cover what `RichTextView`
 * has to display. Tapping a mention or a link writes to a shared output line, and asking for a
 * link preview opens a bottom sheet with a dialog. The preview's data and the open state are kept
 * apart.
 */
import { useState } from 'react';
import type { LinkedPage } from '#/core/rich-text/entityData';
import { coreValue, link, person, sampleMessage } from '#/core/rich-text/sampleMessage';
import { BottomSheet } from '#/views/popup/BottomSheet';
import { LinkPreviewDialog } from '#/views/rich-text/LinkPreviewDialog';
import { RichTextView } from '#/views/rich-text/RichTextView';
import { GallerySection } from '../GallerySection';
import styles from '../GallerySection.module.css';
import { EditorSection } from './EditorSection';
import { FilesSection } from './FilesSection';

/**
 * Built by `link`, so the result can be used as a mark, like those of `person` and `coreValue`.
 */
const plan = link({
  link: 'https://fernhill.example/plan',
  title: 'The plan for next year',
  summary: 'Where we want to be, and who goes first.',
  image: `${location.origin}/chef/media/download/landscapes/lake.svg`,
});

/**
 * The samples go from headings, lists and mentions to colours, right-to-left text, emoji and
 * alignment. A mark pairs a piece of the text with an entity, a style name such as `BOLD`, or a
 * colour. The last two bypass `sampleMessage`: one isn't JSON at all, and the other is valid JSON
 * whose `entityRanges` is a number instead of a list. The strings serve as React keys, so no two
 * may be equal.
 */
const messages: readonly string[] = [
  sampleMessage(
    { text: 'Release 4.2 is out', type: 'header-two' },
    {
      text: 'Thank you Maya Lindqvist and Tomás Ribeiro Albuquerque de Vasconcelos for #ownit, day and night.',
      marks: [
        ['Maya Lindqvist', person('Maya Lindqvist', '7')],
        [
          'Tomás Ribeiro Albuquerque de Vasconcelos',
          person('Tomás Ribeiro Albuquerque de Vasconcelos', '8'),
        ],
        ['#ownit', coreValue('#ownit', '3')],
        ['day and night', 'BOLD'],
      ],
    },
    { text: 'Tests that once took an hour now take six minutes', type: 'unordered-list-item' },
    {
      text: 'Nobody was woken at night, which Maya Lindqvist had promised in spring',
      type: 'unordered-list-item',
      marks: [['Maya Lindqvist', person('Maya Lindqvist', '7')]],
    },
    'Next:',
    { text: 'Sleep', type: 'ordered-list-item' },
    { text: 'Clean up', type: 'ordered-list-item' },
    { text: 'the kitchen', type: 'ordered-list-item', depth: 2 },
    { text: 'the backlog', type: 'ordered-list-item', depth: 2 },
    {
      text: 'Read the plan before you ask, all of it, also the end.',
      type: 'blockquote',
      marks: [['the plan', plan]],
    },
    'Questions to https://help.fernhill.example/releases?version=4.2 or release-team@fernhill.example. 🎉👩🏽‍💻',
  ),
  sampleMessage({
    text: 'Green, pale and dark words, underlined, crossed out and slanted',
    marks: [
      ['Green', '#0b6e4f'],
      ['pale', '#ffd166'],
      ['dark', '#041a2f'],
      ['underlined', 'UNDERLINE'],
      ['crossed out', 'STRIKETHROUGH'],
      ['slanted', 'ITALIC'],
    ],
  }),
  sampleMessage(
    {
      text: 'شكرًا محمد علي على المساعدة',
      marks: [['محمد علي', person('محمد علي', '9')]],
    },
    { text: 'أولاً الاختبارات', type: 'ordered-list-item' },
    { text: 'ثم القهوة', type: 'ordered-list-item' },
    { text: 'كل شيء بخير', type: 'blockquote' },
  ),
  sampleMessage('👏👏👏'),
  sampleMessage({ text: 'In the middle', data: { textAlignment: 'center' } }),
  'Written before there was rich text.',
  '{"blocks":[{"text":"Damaged, but readable","entityRanges":7}]}',
];

export function RichTextSection() {
  // Set by the latest preview request and never cleared, so the dialog has content while the sheet
  // closes.
  const [page, setPage] = useState<LinkedPage>();
  // Separate from `page`, because closing must hide the sheet without removing what is in it.
  const [isOpen, setOpen] = useState(false);
  // Shared by mentions, links and the dialog's open action, so it shows the latest of them. A
  // mention of user 7 appears as `Colleague 7`.
  const [tapped, setTapped] = useState('');
  return (
    <>
      <EditorSection />
      <FilesSection />
      <GallerySection name="Posts">
        {messages.map((message) => (
          <div key={message} className={styles.wide}>
            <RichTextView
              message={message}
              onMentionTap={(userId) => setTapped(`Colleague ${userId}`)}
              onLinkTap={setTapped}
              onLinkPreview={(next) => {
                // Both updates happen in one event and React batches them, so the sheet opens with
                // the new page and not with the previous one.
                setPage(next);
                setOpen(true);
              }}
            />
          </div>
        ))}
        <output>{tapped}</output>
        <BottomSheet isOpen={isOpen} onClose={() => setOpen(false)}>
          {page && (
            <LinkPreviewDialog {...page} onOpen={setTapped} onClose={() => setOpen(false)} />
          )}
        </BottomSheet>
      </GallerySection>
    </>
  );
}
