import type { Company } from '../company/company';
import { files } from '../company/files';

/** Stores an uploaded file, and returns its path in the media store. */
export async function storeUpload(company: Company, file: File): Promise<string> {
  const content = new Uint8Array(await file.arrayBuffer());
  return files(company).keep(file.name, { content, type: file.type });
}
