/*
 * Collects the small building blocks of the app, such as badges, connectors, rows and tabs, with
 * fixed sample content. The tooltip and the tabs are controlled by state in the section, so their
 * callbacks have to write the new value back for anything to change on screen. The rows get
 * callbacks that do nothing, as they are here to be looked at.
 */
import { createOutline, linkOutline, peopleOutline, trashOutline } from 'ionicons/icons';
import { useState } from 'react';
import { text } from '#/messages/text';
import { Icon } from '#/views/art/Icon';
import { PersonPlaceholder } from '#/views/art/PersonPlaceholder';
import { DashedBorderBox } from '#/views/small/DashedBorderBox';
import { HorizontalDotConnector, VerticalDotConnector } from '#/views/small/DotConnectors';
import { InfoRow } from '#/views/small/InfoRow';
import { PendingRequestsBar } from '#/views/small/PendingRequestsBar';
import { PinnedBadge } from '#/views/small/PinnedBadge';
import { SheetOptionRow } from '#/views/small/SheetOptionRow';
import { StackedAvatars } from '#/views/small/StackedAvatars';
import { Tabs } from '#/views/small/Tabs';
import { AnchoredTooltip } from '#/views/tooltip/AnchoredTooltip';
import { GallerySection } from './GallerySection';
import styles from './GallerySection.module.css';

/**
 * Makes the given number of identical placeholders, so `people(5)` gives five elements with the
 * keys 0 to 4. The section calls it with 1, 2 and 5 to show the stack at different lengths, each
 * with another status.
 */
const people = (count: number) =>
  Array.from({ length: count }, (_, index) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: all elements are the same
    <PersonPlaceholder key={index} />
  ));

/**
 * The dot connectors are drawn as three rows, each 48 pixels high and without a gap, so the
 * vertical pieces can meet. `isLast` is true for card 3 alone, which marks where the line ends. In
 * the sheet options, the first two rows ask for a divider and the last one doesn't.
 */
export function SmallViewSection() {
  // The button inside the tooltip sets this to true, and the tooltip asks for false through
  // `onClose`. The button is passed as the child, which makes it the anchor.
  const [isTooltipOpen, setTooltipOpen] = useState(false);
  // The type lists the same two names as the keys of `labels`, so `onSelect` can take `setTab`
  // directly. Adding a tab means extending both.
  const [tab, setTab] = useState<'upload_video' | 'embed_video'>('upload_video');
  return (
    <GallerySection name="Small views">
      <PinnedBadge />
      <StackedAvatars avatars={people(1)} status="pending" />
      <StackedAvatars avatars={people(2)} status="approved" />
      <StackedAvatars avatars={people(5)} status="declined" />
      <div>
        {[1, 2, 3].map((card) => (
          <div key={card} style={{ display: 'flex', height: 48 }}>
            <VerticalDotConnector isLast={card === 3} />
            <HorizontalDotConnector />
            <span style={{ alignSelf: 'center' }}>Card {card}</span>
          </div>
        ))}
      </div>
      <DashedBorderBox>
        <div style={{ padding: 24 }}>Drop something here</div>
      </DashedBorderBox>
      <AnchoredTooltip
        isOpen={isTooltipOpen}
        onClose={() => setTooltipOpen(false)}
        content={text('your_default_group_tooltip', 'Design guild')}
      >
        <button type="button" onClick={() => setTooltipOpen(true)} style={{ minHeight: 44 }}>
          Design guild
        </button>
      </AnchoredTooltip>
      <div className={styles.wide}>
        <Tabs
          labels={{ upload_video: text('upload_video'), embed_video: text('embed_video') }}
          selected={tab}
          onSelect={setTab}
          fillsWidth
        />
      </div>
      <div className={styles.wide}>
        <PendingRequestsBar message={text('take_action_on_pending_request')} onView={() => {}} />
      </div>
      <div className={styles.wide}>
        <InfoRow icon={peopleOutline} label={text('members')} note="242" onPress={() => {}} />
        <InfoRow icon={linkOutline} label={text('quick_links')} onPress={() => {}} isExternal />
        <InfoRow icon={trashOutline} label={text('delete')} onPress={() => {}} isDestructive />
      </div>
      <div className={styles.wide}>
        <SheetOptionRow
          icon={<Icon icon={createOutline} />}
          label={text('edit')}
          onPress={() => {}}
          showDivider
        />
        <SheetOptionRow
          icon={<Icon icon={linkOutline} />}
          label={text('copy_link')}
          onPress={() => {}}
          showDivider
        />
        <SheetOptionRow
          icon={<Icon icon={trashOutline} />}
          label={text('delete')}
          onPress={() => {}}
        />
      </div>
    </GallerySection>
  );
}
