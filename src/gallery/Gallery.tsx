/*
 * Builds the tabs from the keys of one table and renders the component of the selected key below
 * the settings. The selection is kept in state and copied to the hash, so it survives a reload of
 * the page.
 */
import { useState } from 'react';
import { useLanguage } from '#/messages/useLanguage';
import { AppScaffold } from '#/views/frame/AppScaffold';
import { CommonAppBar } from '#/views/frame/CommonAppBar';
import { Tabs } from '#/views/small/Tabs';
import { ArtSection } from './ArtSection';
import { BasicsSection } from './basics/BasicsSection';
import { ControlSection } from './ControlSection';
import { FrameSection } from './FrameSection';
import { ListSection } from './ListSection';
import { LoadingSection } from './LoadingSection';
import { MediaSection } from './MediaSection';
import { PopupSection } from './PopupSection';
import { PostsSection } from './posts/PostsSection';
import { RichTextSection } from './rich-text/RichTextSection';
import { Settings } from './Settings';
import { SmallViewSection } from './SmallViewSection';
import { toOptions } from './toOptions';

/**
 * The keys are the tab labels as well as the hashes, in this order. After a key is renamed, a URL
 * with the old one opens the basics.
 */
const SECTIONS = {
  basics: BasicsSection,
  popups: PopupSection,
  frame: FrameSection,
  controls: ControlSection,
  loading: LoadingSection,
  lists: ListSection,
  small: SmallViewSection,
  media: MediaSection,
  posts: PostsSection,
  writing: RichTextSection,
  art: ArtSection,
};

type SectionName = keyof typeof SECTIONS;

/** Shows all shared views in their states. The hash of the URL selects the section. */
export function Gallery() {
  // Turns "#lists" into "lists", and no hash into "basics". It is read on the first render only,
  // so a later change of the hash by hand has no effect on the state.
  const [name, setName] = useState(() => location.hash.slice(1) || 'basics');
  // The cast is needed because the hash can be any text. For an unknown name such as "foo", the
  // lookup gives undefined and the basics are shown.
  const Section = SECTIONS[name as SectionName] ?? BasicsSection;
  const showSection = (newSection: string) => {
    // Replaces the history entry instead of adding one, so that going back leaves the gallery and
    // doesn't step through the sections seen before.
    history.replaceState(null, '', `#${newSection}`);
    setName(newSection);
  };
  // A new language changes the key, so React builds everything below afresh and all texts are
  // looked up again. The selected section is kept, because its state lies above this element.
  return (
    <div key={useLanguage().tag} className="ion-page">
      <AppScaffold
        background="canvas"
        topBar={
          <CommonAppBar
            title="Gallery"
            onBack={() => history.back()}
            onSearch={() => {}}
            onMore={() => {}}
          />
        }
      >
        <Tabs
          labels={toOptions(Object.keys(SECTIONS))}
          selected={name}
          onSelect={showSection}
          isScrollable
        />
        <Settings />
        <Section />
      </AppScaffold>
    </div>
  );
}
