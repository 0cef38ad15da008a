import { createFilePath } from './files';

interface Choice {
  /** Media types or endings such as ".pdf", with commas between. */
  readonly accept: string;
  readonly multiple?: boolean;
  /** A phone's browser opens the camera at once. */
  readonly camera?: boolean;
}

/** Lets a browser's user choose files; the paths of the chosen ones, none when the dialog is closed. */
export function chooseFiles({ accept, multiple = false, camera }: Choice): Promise<string[]> {
  const input = Object.assign(document.createElement('input'), {
    type: 'file',
    hidden: true,
    accept,
    multiple,
  });
  if (camera) input.capture = 'environment';
  // Some browsers report nothing from an input outside the page.
  document.body.append(input);
  return new Promise<string[]>((resolve) => {
    const selected = () => Array.from(input.files ?? [], (file) => createFilePath(file, file.name));
    input.addEventListener('change', () => resolve(selected()));
    input.addEventListener('cancel', () => resolve([]));
    input.click();
  }).finally(() => input.remove());
}
