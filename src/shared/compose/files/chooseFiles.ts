import { camera, filePicker, gallery } from '#/core/device';
import { imageMimeTypes } from '#/core/format/attachments';
import { AppLogger } from '#/core/logging/appLogger';
import { text } from '#/messages/text';
import { ImageType } from '#/models/enumerations';
import { LocalFilesEntity } from '#/models/media/records';
import { appNavigator } from '#/navigation/appNavigator';
import { showRejection } from '#/navigation/failureDisplay';
import { openAppSettings } from '#/platform/appSettings';
import { getFileName, getFileSize } from '#/platform/files';
import { mediaTypeOf } from '#/platform/mediaTypes';
import { compressPicture } from '#/platform/pictures';
import { videoMimeTypes } from '#/shared/posts/cards/attachments/filterAttachments';

const MAX_FILE_MB = 15;
const MAX_VIDEO_MB = 50;
const BYTES_PER_MB = 1_048_576;

const images = ['jpe', 'jpeg', 'jpg', 'jfif', 'png', 'gif', 'pnz', 'heic', 'heif'];
const documents = ['xlsx', 'xls', 'doc', 'docx', 'ppt', 'pptx', 'pdf', 'txt', 'csv'];

const smallPhoto = { longSide: 1920, shortSide: 1080, quality: 70 };

type PickedFiles = readonly LocalFilesEntity[];

/** Takes a photo with a quality of up to 100. */
export const takePhoto = (quality: number) =>
  pickOnce(async () => {
    if (!(await requestPermission(camera()))) return [];
    const photo = await camera().takePhoto(quality);
    return photo ? acceptPhoto(photo) : [];
  });

/** Compresses a photo from the camera, and checks whether it can be attached. */
export async function acceptPhoto(photo: string): Promise<PickedFiles> {
  const compressedPhoto = await compressPicture(photo, smallPhoto);
  const files = await acceptFiles([compressedPhoto ?? photo]);
  return files.map((file) => file.copyWith({ type: ImageType.camera }));
}

export const choosePhotos = (quality = 50) =>
  pickOnce(async () =>
    (await requestPermission(gallery())) ? acceptFiles(await gallery().pickPhotos(quality)) : [],
  );

export const chooseFile = () =>
  pickOnce(async () => acceptFiles(await filePicker().pickFile([...documents, ...images])));

/**
 * Lets the user select videos, which have a larger size limit than other files. Ignores files of other
 * types.
 */
export const chooseVideos = () =>
  pickOnce(async () => {
    if (!(await requestPermission(gallery()))) return [];
    const selectedPath = await filePicker().pickVideos();
    const videos = selectedPath.filter(({ path }) =>
      videoMimeTypes.includes(mediaTypeOf(path) ?? ''),
    );
    const smallVideos = videos.filter(({ size }) => size <= MAX_VIDEO_MB * BYTES_PER_MB);
    if (smallVideos.length < videos.length) showRejectedFiles([tooLargeMessage(MAX_VIDEO_MB)]);
    return smallVideos.map(
      ({ path }) => new LocalFilesEntity({ type: ImageType.video, path, name: getFileName(path) }),
    );
  });

let isChoosing = false;

/** Ignores the second tap of a double tap, which would open a second picker. */
async function pickOnce(choose: () => Promise<PickedFiles>): Promise<PickedFiles> {
  if (isChoosing) return [];
  isChoosing = true;
  const files = await showPickerErrors(choose);
  isChoosing = false;
  return files ?? [];
}

/** Shows an error if the picker fails, for example because there is no camera or the storage is full. */
export async function showPickerErrors<T>(choose: () => Promise<T>): Promise<T | undefined> {
  try {
    return await choose();
  } catch (error) {
    AppLogger.error('Nothing could be chosen', { error });
    showRejection();
    return undefined;
  }
}

/**
 * Requests a permission. If it is denied, opens the settings, because the operating system asks only once.
 */
export async function requestPermission(device: {
  requestPermission(): Promise<boolean>;
}): Promise<boolean> {
  const isAllowed = await device.requestPermission();
  if (!isAllowed) await openAppSettings();
  return isAllowed;
}

/** Returns the files that can be attached, and shows why the others can't. */
async function acceptFiles(paths: readonly string[]): Promise<PickedFiles> {
  const files: LocalFilesEntity[] = [];
  const errors = new Set<string>();
  for (const selectedPath of paths) {
    const type = attachmentKind(selectedPath);
    const path = type === ImageType.gallery ? await convertHeicToJpeg(selectedPath) : selectedPath;
    const isWithinLimit = type && path && (await getFileSize(path)) <= MAX_FILE_MB * BYTES_PER_MB;
    if (isWithinLimit) files.push(new LocalFilesEntity({ path, type, isUploading: true }));
    else if (type && path) errors.add(tooLargeMessage(MAX_FILE_MB));
    else errors.add(text('file_type_not_supported'));
  }
  if (errors.size > 0) showRejectedFiles([...errors]);
  return files;
}

/** Converts HEIC photos from iOS to JPEG, because most devices can't show them. */
async function convertHeicToJpeg(photo: string): Promise<string | undefined> {
  const isSupported = imageMimeTypes.includes(mediaTypeOf(photo) ?? '');
  return isSupported ? photo : compressPicture(photo, smallPhoto);
}

const tooLargeMessage = (limit: number) => text('you_cant_upload', `${limit} MB`);

const showRejectedFiles = (reasons: readonly string[]) =>
  appNavigator().showErrorSnackBar(reasons.join('\n'));

/** Returns `undefined` if the file can't be attached. */
export function attachmentKind(path: string): ImageType | undefined {
  const extension = getFileName(path).split('.').at(-1)?.toLowerCase() ?? '';
  if (images.includes(extension)) return ImageType.gallery;
  return documents.includes(extension) ? ImageType.document : undefined;
}
