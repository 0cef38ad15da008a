import styles from './cropPicture.module.css';
import { createFilePath, getFileName, removeExtension } from './files';
import { jpegOf } from './pictures';

interface CropTexts {
  readonly title: string;
  readonly done: string;
  readonly cancel: string;
}

/** What the user may cut out, width by height. Without a ratio the edges move freely. */
const aspectRatios = [
  ['1:1', 1],
  ['3:2', 3 / 2],
  ['original', Number.NaN],
  ['4:3', 4 / 3],
  ['16:9', 16 / 9],
] as const;

/**
 * Lets the user cut a part out of a picture: the path of the part, nothing when they cancel or when the
 * page around is left.
 */
export async function cropPicture(
  path: string,
  texts: CropTexts,
  isLeft?: AbortSignal,
): Promise<string | undefined> {
  const [{ default: Cropper }, picture] = await Promise.all([
    import('cropperjs'),
    loadPicture(path),
    import('cropperjs/dist/cropper.css'),
  ]);
  if (isLeft?.aborted) return undefined;
  const dialog = document.createElement('dialog');
  dialog.className = styles.dialog ?? '';
  dialog.ariaLabel = texts.title;
  const stage = createElement('div', styles.stage, picture);
  const presets = aspectRatios.map(([name, ratio]) => {
    const isOriginal = Number.isNaN(ratio);
    const label = isOriginal ? `${picture.naturalWidth} × ${picture.naturalHeight}` : name;
    const preset = createButton(label, () => selectRatio(preset, ratio));
    preset.ariaPressed = String(isOriginal);
    return preset;
  });
  const title = createElement('h2', styles.title, texts.title);
  const cancel = createButton(texts.cancel, () => dialog.close());
  const done = createButton(texts.done, () => dialog.close('done'));
  dialog.append(
    createElement('header', styles.bar, cancel, title, done),
    stage,
    createElement('footer', styles.bar, ...presets),
  );
  document.body.append(dialog);
  dialog.showModal();
  isLeft?.addEventListener('abort', () => dialog.close());
  // Left to itself, the cropper enlarges the picture with each turn of the phone, and chooses another part.
  let part: Cropper.Data | undefined;
  const keepPart = () => {
    part ??= cropper.getData();
    cropper.clear();
    requestAnimationFrame(() => {
      if (part) cropper.crop().setData(part);
      part = undefined;
    });
  };
  window.addEventListener('resize', keepPart);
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
  const cut =
    dialog.returnValue === 'done' && (await jpegOf(cropper.getCroppedCanvas(maxCanvasSize), 90));
  window.removeEventListener('resize', keepPart);
  cropper.destroy();
  dialog.remove();
  return cut ? createFilePath(cut, `${removeExtension(getFileName(path))}.jpg`) : undefined;
}

/** Larger canvases stay empty on some phones. */
const maxCanvasSize = { maxWidth: 4096, maxHeight: 4096 };

async function loadPicture(path: string): Promise<HTMLImageElement> {
  const picture = new Image();
  picture.src = path;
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
  newElement.append(...content);
  return newElement;
}
