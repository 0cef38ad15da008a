import { useLanguage } from '#/messages/useLanguage';
import { AppScaffold } from '#/views/frame/AppScaffold';
import { CommonAppBar } from '#/views/frame/CommonAppBar';
import { ArtShelf } from './ArtShelf';
import { ControlShelf } from './ControlShelf';
import { LoadingShelf } from './LoadingShelf';
import { MediaShelf } from './media/MediaShelf';
import { PopupShelf } from './PopupShelf';
import { Settings } from './Settings';
import { SmallShelf } from './SmallShelf';
import { TextShelf } from './TextShelf';

/** Every shared view in its states, for whoever builds a screen. */
export function Gallery() {
  return (
    <div key={useLanguage().tag} className="ion-page">
      <AppScaffold
        background="canvas"
        topBar={
          <CommonAppBar
            title="Gallery"
            onBack={() => history.back()}
            onSearch={() => {}}
            onGroupInfo={() => {}}
          />
        }
      >
        <Settings />
        <PopupShelf />
        <ControlShelf />
        <MediaShelf />
        <LoadingShelf />
        <SmallShelf />
        <TextShelf />
        <ArtShelf />
      </AppScaffold>
    </div>
  );
}
