/**
 * Prevents browsers from replacing the app with a dropped file or link, which would lose drafts.
 * Only text can be dropped, into text fields.
 */
export function preventFileDrops(): void {
  const rejectDrop = (event: DragEvent) => {
    const { dataTransfer, target } = event;
    const isForField = target instanceof Element && target.matches('input, textarea');
    if (!dataTransfer || (isForField && !dataTransfer.types.includes('Files'))) return;
    event.preventDefault();
    dataTransfer.dropEffect = 'none';
  };
  document.addEventListener('dragover', rejectDrop);
  document.addEventListener('drop', rejectDrop);
}
