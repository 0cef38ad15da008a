import { useState } from 'react';
import { useLanguage } from '#/messages/useLanguage';
import { AppScaffold } from '#/views/frame/AppScaffold';
import { CommonAppBar } from '#/views/frame/CommonAppBar';
import { Tabs } from '#/views/small/Tabs';
import { ArtShelf } from './ArtShelf';
import { BasicsShelf } from './basics/BasicsShelf';
import { ControlShelf } from './ControlShelf';
import { FrameShelf } from './FrameShelf';
import { ListShelf } from './ListShelf';
import { LoadingShelf } from './LoadingShelf';
import { MediaShelf } from './MediaShelf';
import { named } from './named';
import { PopupShelf } from './PopupShelf';
import { PostsShelf } from './posts/PostsShelf';
import { RichTextShelf } from './rich-text/RichTextShelf';
import { Settings } from './Settings';
import { SmallShelf } from './SmallShelf';

const SHELVES = {
  basics: BasicsShelf,
  popups: PopupShelf,
  frame: FrameShelf,
  controls: ControlShelf,
  loading: LoadingShelf,
  lists: ListShelf,
  small: SmallShelf,
  media: MediaShelf,
  posts: PostsShelf,
  writing: RichTextShelf,
  art: ArtShelf,
};

type ShelfName = keyof typeof SHELVES;

/** Every shared view in its states, to look up while building a screen. The address names the shelf. */
export function Gallery() {
  const [name, setName] = useState(() => location.hash.slice(1) || 'basics');
  const ShownShelf = SHELVES[name as ShelfName] ?? BasicsShelf;
  const show = (next: string) => {
    history.replaceState(null, '', `#${next}`);
    setName(next);
  };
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
        <Tabs labels={named(Object.keys(SHELVES))} selected={name} onSelect={show} areMany />
        <Settings />
        <ShownShelf />
      </AppScaffold>
    </div>
  );
}
