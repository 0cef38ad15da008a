import { writeFile } from 'node:fs/promises';
import { type FileChooser, type Locator, test } from '@playwright/test';

type Files = Parameters<FileChooser['setFiles']>[0];

/** Clicks a button that opens a file dialog, and selects files in it. */
export async function chooseFiles(button: Locator, files: Files): Promise<void> {
  const chooser = button.page().waitForEvent('filechooser');
  await button.click();
  await (await chooser).setFiles(files);
}

/** A PNG file of one pixel, padded with `bytes` zeros. */
export const photo = (name: string, bytes = 0) => ({
  name,
  mimeType: 'image/png',
  buffer: Buffer.concat([pixelPng, Buffer.alloc(bytes)]),
});

/** Writes files to the disk and returns their paths. Playwright needs seconds to send large ones from memory. */
export const writeFiles = (...files: readonly ReturnType<typeof photo>[]): Promise<string[]> =>
  Promise.all(
    files.map(async ({ name, buffer }) => {
      const path = test.info().outputPath(name);
      await writeFile(path, buffer);
      return path;
    }),
  );

const pixelPng = Buffer.from(
  'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==',
  'base64',
);
