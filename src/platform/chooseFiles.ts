import { createFilePath } from './files';

interface Choice {
  readonly accept: string;
  readonly multiple?: boolean;
  /** Whether mobile browsers open the camera immediately. */
  readonly camera?: boolean;
}

/** Returns the paths of the selected files, or an empty list if the user cancels the dialog. */
export function chooseFiles({ accept, multiple = false, camera }: Choice): Promise<string[]> {
  const input = Object.assign(document.createElement('input'), {
    type: 'file',
    hidden: true,
    accept,
    multiple,
  });
  if (camera) input.capture = 'environment';
  // Some browsers fire no events for an input outside the document.
  document.body.append(input);
  return new Promise<string[]>((resolve) => {
    const getSelectedPaths = () =>
      Array.from(input.files ?? [], (file) => createFilePath(file, file.name));
    input.addEventListener('change', () => resolve(getSelectedPaths()));
    input.addEventListener('cancel', () => resolve([]));
    input.click();
  }).finally(() => input.remove());
}
