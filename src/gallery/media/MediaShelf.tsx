/*
 * Shows pictures, avatars and like buttons, and opens full pages in a modal without the app's
 * navigator. Signing in starts when the module loads, and `Pictures` suspends on that promise, so
 * the content appears once the session is ready. Each page is given a function that closes the
 * modal, in place of real navigation.
 */
import { IonButton, IonModal } from '@ionic/react';
import { type ReactNode, Suspense, use, useState } from 'react';
import { AppWebViewPage } from '#/shared/web/AppWebViewPage';
import { ScreenNotFoundPage } from '#/shared/web/ScreenNotFoundPage';
import { AvatarImageView } from '#/views/media/AvatarImageView';
import { LikeButton } from '#/views/media/LikeButton';
import { NetworkImageView } from '#/views/media/NetworkImageView';
import { PostImageViewer } from '#/views/media/PostImageViewer';
import { ProfileImageViewer } from '#/views/media/ProfileImageViewer';
import { VideoPlayerPage } from '#/views/media/VideoPlayerPage';
import { Shelf } from '../Shelf';
import { openDemoSession } from './demoSession';

/**
 * Gives the address of a stored file on the current origin, so 'people/1' ends in
 * `/chef/media/download/people/1`.
 */
const stored = (path: string) => `${location.origin}/chef/media/download/${path}`;
const landscapes = ['lake', 'hills', 'coast'].map((name) => stored(`landscapes/${name}.svg`));
const broken = stored('nothing');

/** Pages by name, each given the way to close it. */
const pages: Record<string, (close: () => void) => ReactNode> = {
  'Pictures of a post': (close) => (
    <PostImageViewer item={landscapes} index={1} onClose={close} onDownload={close} />
  ),
  'One picture': (close) => <ProfileImageViewer item={landscapes[0] ?? ''} onClose={close} />,
  Video: (close) => (
    <VideoPlayerPage videoUrl="/gallery/nothing.mp4" onClose={close} onFailure={() => {}} />
  ),
  Website: (close) => <WebPage path="/chef/home/redemption/catalog" onClose={close} />,
  'No such page': (close) => <ScreenNotFoundPage onBack={close} />,
  'Only on the website': (close) => <ScreenNotFoundPage adminUrl onBack={close} />,
};

/** Escape goes back, as the back button does in the app. */
function WebPage({ path, onClose }: { readonly path: string; readonly onClose: () => void }) {
  // Imitates the part of a navigator that the web page is given. Creating it in the state
  // initializer keeps one object for the life of the component, where a literal in the body would
  // be a new one on each render.
  const [navigator] = useState(() => ({
    pop: onClose,
    push: onClose,
    replaceAll: onClose,
    // Reports success without closing anything.
    popUntil: () => true,
    // Registers a callback for going back and returns the function that removes the listener. If
    // that isn't called, Escape keeps triggering the callback after the page is gone.
    beforeBack(ask: () => void) {
      const onKey = ({ key }: KeyboardEvent) => key === 'Escape' && ask();
      addEventListener('keydown', onKey);
      return () => removeEventListener('keydown', onKey);
    },
  }));
  return <AppWebViewPage webUrl={location.origin + path} isAuth isAppBar navigator={navigator} />;
}

/**
 * Created once, outside the components. `use` needs the same promise on each attempt to render,
 * and one made inside `Pictures` would be new each time and suspend again.
 */
const session = openDemoSession();

/**
 * `Suspense` has no fallback, so nothing is shown while signing in. The page buttons wait as well,
 * because they share the boundary.
 */
export function MediaShelf() {
  return (
    <Suspense>
      <Pictures />
      <Pages />
    </Suspense>
  );
}

function Pictures() {
  // Suspends until the sign-in is done, so no picture is requested before it. If it fails, the
  // error is thrown here and goes to the nearest error boundary.
  use(session);
  const [liked, setLiked] = useState(false);
  return (
    <Shelf name="Photos and pictures">
      <AvatarImageView address={stored('people/1')} name="Maya Lindqvist" size={64} />
      {['Maya Lindqvist', 'Émile Zola', '张伟', 'محمد علي', 'Bo', 'Ada King Lovelace'].map(
        (name) => (
          <AvatarImageView key={name} name={name} onPress={() => {}} />
        ),
      )}
      <AvatarImageView address={broken} name="Broken Photo" />
      <AvatarImageView size={24} />
      <NetworkImageView source={landscapes[0] ?? ''} width={140} height={90} />
      <NetworkImageView source={landscapes[0] ?? ''} width={140} height={90} fit="contain" />
      <NetworkImageView source={broken} width={140} height={90} />
      <NetworkImageView source="" width={60} height={60} />
      <LikeButton liked={liked} count={liked ? 5 : 4} onPress={() => setLiked(!liked)} />
      <LikeButton liked={false} count={0} onPress={() => {}} />
      <LikeButton liked count={-1} />
    </Shelf>
  );
}

function Pages() {
  // The name stays set after closing, so the modal keeps its content while it animates out.
  // `isOpen` alone decides whether it is shown.
  const [page, setPage] = useState<string>();
  const [isOpen, setOpen] = useState(false);
  return (
    <Shelf name="Pages for pictures, videos and the web">
      {Object.keys(pages).map((name) => (
        <IonButton
          key={name}
          fill="outline"
          onClick={() => {
            // Both updates land in one render, so the modal opens with the page just chosen.
            // `onDidDismiss` sets the flag back, so it matches the modal even when the page didn't
            // close it.
            setPage(name);
            setOpen(true);
          }}
        >
          {name}
        </IonButton>
      ))}
      <IonModal isOpen={isOpen} backdropDismiss={false} onDidDismiss={() => setOpen(false)}>
        <div className="ion-page">{page && pages[page]?.(() => setOpen(false))}</div>
      </IonModal>
    </Shelf>
  );
}
