/*
 * Shows a picture in a modal dialog with a crop box and turns the chosen area into a new JPEG
 * file. The picture is decoded first, because the preset labels need its natural size. The buttons
 * and the abort signal only close the dialog; its `close` event is the one point where the
 * function continues, and the return value decides whether the area is encoded.
 */
import styles from './cropPicture.module.css';
import { createFilePath, getFileName, removeExtension } from './files';
import { encodeJpeg } from './pictures';

interface CropTexts {
  readonly title: string;
  readonly done: string;
  readonly cancel: string;
}

/** The aspect ratios that the user can choose. `NaN` allows any. */
const aspectRatios = [
  ['1:1', 1],
  ['3:2', 3 / 2],
  ['original', Number.NaN],
  ['4:3', 4 / 3],
  ['16:9', 16 / 9],
] as const;

/**
 * Returns the path of the cropped copy, or `undefined` if the user cancels or the signal aborts.
 */
export async function cropPicture(
  path: string,
  texts: CropTexts,
  signal?: AbortSignal,
): Promise<string | undefined> {
  const [{ default: Cropper }, picture] = await Promise.all([
    import('cropperjs'),
    loadPicture(path),
    import('cropperjs/dist/cropper.css'),
  ]);
  // An abort during loading has already fired its event, so the listener added further down would
  // miss it.
  if (signal?.aborted) return undefined;
  const dialog = document.createElement('dialog');
  dialog.className = styles.dialog ?? '';
  dialog.ariaLabel = texts.title;
  const imageContainer = createElement('div', styles.imageContainer, picture);
  const presets = aspectRatios.map(([name, ratio]) => {
    const isOriginal = Number.isNaN(ratio);
    const label = isOriginal ? `${picture.naturalWidth} × ${picture.naturalHeight}` : name;
    const preset = createButton(label, () => selectRatio(preset, ratio));
    preset.ariaPressed = String(isOriginal);
    return preset;
  });
  const title = createElement('h2', styles.title, texts.title);
  const cancel = createButton(texts.cancel, () => dialog.close());
  // Only this button sets the return value to "done". Closing in any other way, such as with
  // Escape, counts as cancelling.
  const doneButton = createButton(texts.done, () => dialog.close('done'));
  dialog.append(
    createElement('header', styles.bar, cancel, title, doneButton),
    imageContainer,
    createElement('footer', styles.bar, ...presets),
  );
  document.body.append(dialog);
  dialog.showModal();
  signal?.addEventListener('abort', () => dialog.close());
  // When the phone is rotated, the cropper would enlarge the picture and select another area.
  let selection: Cropper.Data | undefined;
  const keepSelection = () => {
    // Rotating can fire several resize events before the next frame. Only the first may read the
    // selection, because `clear` has removed the crop box by the second.
    selection ??= cropper.getData();
    cropper.clear();
    requestAnimationFrame(() => {
      if (selection) cropper.crop().setData(selection);
      selection = undefined;
    });
  };
  // Added before the cropper exists, so that it runs ahead of the cropper's own resize listener,
  // while the selection is still intact.
  window.addEventListener('resize', keepSelection);
  const cropper = new Cropper(picture, {
    viewMode: 1,
    autoCropArea: 1,
    background: false,
    restore: false,
  });

  function selectRatio(selectedButton: HTMLButtonElement, ratio: number): void {
    cropper.setAspectRatio(ratio);
    for (const preset of presets) preset.ariaPressed = String(preset === selectedButton);
  }

  await new Promise((resolve) => dialog.addEventListener('close', resolve, { once: true }));
  // Must run before `destroy`, since the canvas comes from the live cropper.
  const croppedImage =
    dialog.returnValue === 'done' &&
    (await encodeJpeg(cropper.getCroppedCanvas(maxCanvasSize), 90));
  window.removeEventListener('resize', keepSelection);
  cropper.destroy();
  dialog.remove();
  // The content is now JPEG, so "lake.png" becomes "lake.jpg".
  return croppedImage
    ? createFilePath(croppedImage, `${removeExtension(getFileName(path))}.jpg`)
    : undefined;
}

/** Larger canvases stay empty on some phones. */
const maxCanvasSize = { maxWidth: 4096, maxHeight: 4096 };

async function loadPicture(path: string): Promise<HTMLImageElement> {
  const picture = new Image();
  picture.src = path;
  // Rejects for an unreadable picture, so `cropPicture` fails before it has added a dialog to the
  // page.
  await picture.decode();
  return picture;
}

function createButton(label: string, onClick: () => void): HTMLButtonElement {
  const newElement = createElement('button', styles.button, label);
  newElement.type = 'button';
  newElement.addEventListener('click', onClick);
  return newElement;
}

function createElement<K extends keyof HTMLElementTagNameMap>(
  tag: K,
  className: string | undefined,
  ...content: (Node | string)[]
): HTMLElementTagNameMap[K] {
  const newElement = document.createElement(tag);
  newElement.className = className ?? '';
  // Strings become text nodes, so markup in a label isn't interpreted.
  newElement.append(...content);
  return newElement;
}
