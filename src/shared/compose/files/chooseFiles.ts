import { camera, filePicker, gallery } from '#/core/device';
import { imageMimeTypes } from '#/core/format/attachments';
import { AppLogger } from '#/core/logging/appLogger';
import { text } from '#/messages/text';
import { ImageType } from '#/models/enumerations';
import { LocalFilesEntity } from '#/models/media/records';
import { appNavigator } from '#/navigation/appNavigator';
import { showRefusal } from '#/navigation/failureDisplay';
import { openAppSettings } from '#/platform/appSettings';
import { fileNameOf, sizeOf } from '#/platform/files';
import { mediaTypeOf } from '#/platform/mediaTypes';
import { compressPicture } from '#/platform/pictures';
import { videoMimeTypes } from '#/shared/posts/cards/attachments/mediaKinds';

const LARGEST_IN_MB = 15;
const LARGEST_VIDEO_IN_MB = 50;
const MB = 1_048_576;

const images = ['jpe', 'jpeg', 'jpg', 'jfif', 'png', 'gif', 'pnz', 'heic', 'heif'];
const documents = ['xlsx', 'xls', 'doc', 'docx', 'ppt', 'pptx', 'pdf', 'txt', 'csv'];

const smallPhoto = { longSide: 1920, shortSide: 1080, quality: 70 };

type Files = readonly LocalFilesEntity[];

/** The quality goes up to 100. */
export const takePhoto = (quality: number) =>
  alone(async () => {
    if (!(await allowed(camera()))) return [];
    const photo = await camera().takePhoto(quality);
    return photo ? acceptPhoto(photo) : [];
  });

/** A photo as the camera has made it. */
export async function acceptPhoto(photo: string): Promise<Files> {
  const smaller = await compressPicture(photo, smallPhoto);
  const files = await accept([smaller ?? photo]);
  return files.map((file) => file.copyWith({ type: ImageType.camera }));
}

export const choosePhotos = (quality = 50) =>
  alone(async () =>
    (await allowed(gallery())) ? accept(await gallery().pickPhotos(quality)) : [],
  );

export const chooseFile = () =>
  alone(async () => accept(await filePicker().pickFile([...documents, ...images])));

/** Films are larger, and stored in another way. What is none is passed over. */
export const chooseVideos = () =>
  alone(async () => {
    if (!(await allowed(gallery()))) return [];
    const picked = await filePicker().pickVideos();
    const films = picked.filter(({ path }) => videoMimeTypes.includes(mediaTypeOf(path) ?? ''));
    const small = films.filter(({ size }) => size <= LARGEST_VIDEO_IN_MB * MB);
    if (small.length < films.length) refuse([tooLarge(LARGEST_VIDEO_IN_MB)]);
    return small.map(
      ({ path }) => new LocalFilesEntity({ type: ImageType.video, path, name: fileNameOf(path) }),
    );
  });

let isChoosing = false;

/** The second tap of an impatient finger chooses nothing: it would open a second picker. */
async function alone(choose: () => Promise<Files>): Promise<Files> {
  if (isChoosing) return [];
  isChoosing = true;
  const files = await tellingFailures(choose);
  isChoosing = false;
  return files ?? [];
}

/** A phone may have no camera, or no room for the photo: then nothing is chosen, and the user is told. */
export async function tellingFailures<T>(choose: () => Promise<T>): Promise<T | undefined> {
  try {
    return await choose();
  } catch (error) {
    AppLogger.error('Nothing could be chosen', { error });
    showRefusal();
    return undefined;
  }
}

/** Phones ask for a permission only once; after a refusal it can be given in their settings. */
export async function allowed(device: { requestPermission(): Promise<boolean> }): Promise<boolean> {
  const isAllowed = await device.requestPermission();
  if (!isAllowed) await openAppSettings();
  return isAllowed;
}

/** Takes what can be attached, and says why the rest can't. */
async function accept(paths: readonly string[]): Promise<Files> {
  const files: LocalFilesEntity[] = [];
  const refusals = new Set<string>();
  for (const picked of paths) {
    const type = kindOf(picked);
    const path = type === ImageType.gallery ? await shownByAll(picked) : picked;
    const isSmall = type && path && (await sizeOf(path)) <= LARGEST_IN_MB * MB;
    if (isSmall) files.push(new LocalFilesEntity({ path, type, isUploading: true }));
    else if (type && path) refusals.add(tooLarge(LARGEST_IN_MB));
    else refusals.add(text('file_type_not_supported'));
  }
  if (refusals.size > 0) refuse([...refusals]);
  return files;
}

/** A post leaves out a photo as iPhones keep it, which most devices can't read: it goes out as JPEG. */
async function shownByAll(photo: string): Promise<string | undefined> {
  const isShown = imageMimeTypes.includes(mediaTypeOf(photo) ?? '');
  return isShown ? photo : compressPicture(photo, smallPhoto);
}

const tooLarge = (limit: number) => text('you_cant_upload', `${limit} MB`);

const refuse = (reasons: readonly string[]) => appNavigator().showErrorSnackBar(reasons.join('\n'));

/** Absent where it can't be attached. */
export function kindOf(path: string): ImageType | undefined {
  const ending = fileNameOf(path).split('.').at(-1)?.toLowerCase() ?? '';
  if (images.includes(ending)) return ImageType.gallery;
  return documents.includes(ending) ? ImageType.document : undefined;
}
