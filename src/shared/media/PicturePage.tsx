import { ProfileImageViewer } from '#/views/media/ProfileImageViewer';

interface PicturePageProps {
  readonly item: string;
  readonly close: () => void;
}

/** One picture, as large as the screen. */
export const PicturePage = ({ item, close }: PicturePageProps) => (
  <ProfileImageViewer item={item} onClose={close} />
);
