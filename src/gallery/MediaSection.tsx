/*
 * Shows avatars, network pictures and like buttons with usual and unusual input, and below them
 * buttons that open full pages. The pictures are drawn in place, while a page button pushes a
 * prepared route onto the app's navigator, so the page opens through the same navigation as
 * elsewhere. Picture addresses are built from the current origin.
 */
import { IonButton } from '@ionic/react';
import { useState } from 'react';
import { AppRouteInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
import { AvatarImageView } from '#/views/media/AvatarImageView';
import { LikeButton } from '#/views/media/LikeButton';
import { NetworkImageView } from '#/views/media/NetworkImageView';
import { GallerySection } from './GallerySection';

/**
 * Turns 'people/1' into the current origin followed by `/chef/media/download/people/1`.
 */
const mediaUrl = (path: string) => `${location.origin}/chef/media/download/${path}`;
const landscapes = ['lake', 'hills', 'coast'].map((name) => mediaUrl(`landscapes/${name}.svg`));
const brokenUrl = mediaUrl('nothing');
const website = `${location.origin}/chef/home/redemption/catalog`;

/**
 * Built once when the module loads. The key is the label of the button, the value is the route it
 * pushes. Index 1 starts the picture list at 'hills', as counting begins at 0.
 */
const pages: Readonly<Record<string, AppRouteInfo>> = {
  'Pictures of a post': AppRouteInfo.imageListScreen({ item: landscapes, index: 1 }),
  'One picture': AppRouteInfo.imagesFullScreenPage({ item: landscapes[0] }),
  Video: AppRouteInfo.videoPlayerPage({ videoUrl: '/gallery/nothing.mp4' }),
  Website: AppRouteInfo.appWebView({ webUrl: website, isAuth: true, isAppBar: true }),
  'No such page': AppRouteInfo.pageNotFound(),
  'Only on the website': AppRouteInfo.pageNotFound({ adminUrl: true }),
};

/**
 * `Pages` is a constant defined further down. Using it here works because this body runs at
 * rendering, after the whole module has been evaluated.
 */
export const MediaSection = () => (
  <>
    <Pictures />
    <Pages />
  </>
);

function Pictures() {
  // The count is derived from this flag, 4 without the like and 5 with it, so the two can't
  // disagree.
  const [liked, setLiked] = useState(false);
  return (
    <GallerySection name="Photos and pictures">
      <AvatarImageView url={mediaUrl('people/1')} name="Maya Lindqvist" size={64} />
      {['Maya Lindqvist', 'Émile Zola', '张伟', 'محمد علي', 'Bo', 'Ada King Lovelace'].map(
        (name) => (
          <AvatarImageView key={name} name={name} onPress={() => {}} />
        ),
      )}
      <AvatarImageView url={brokenUrl} name="Broken Photo" />
      <AvatarImageView size={24} />
      <NetworkImageView source={landscapes[0] ?? ''} width={140} height={90} />
      <NetworkImageView source={landscapes[0] ?? ''} width={140} height={90} fit="contain" />
      <NetworkImageView source={brokenUrl} width={140} height={90} />
      <NetworkImageView source="" width={60} height={60} />
      <LikeButton liked={liked} count={liked ? 5 : 4} onPress={() => setLiked(!liked)} />
      <LikeButton liked={false} count={0} onPress={() => {}} />
      <LikeButton liked count={-1} />
    </GallerySection>
  );
}

/**
 * The navigator is looked up at the press and not at module load, so a navigator installed in
 * between is the one used.
 */
const Pages = () => (
  <GallerySection name="Pages for pictures, videos and the web">
    {Object.entries(pages).map(([name, page]) => (
      <IonButton key={name} fill="outline" onClick={() => appNavigator().push(page)}>
        {name}
      </IonButton>
    ))}
  </GallerySection>
);
