/**
 * A browser opens a file or a link that is dropped on the app in its place, and a draft would be lost. Only
 * words can be dropped, into a text field.
 */
export function preventFileDrops(): void {
  const reject = (event: DragEvent) => {
    const { dataTransfer, target } = event;
    const isForField = target instanceof Element && target.matches('input, textarea');
    if (!dataTransfer || (isForField && !dataTransfer.types.includes('Files'))) return;
    event.preventDefault();
    dataTransfer.dropEffect = 'none';
  };
  document.addEventListener('dragover', reject);
  document.addEventListener('drop', reject);
}
