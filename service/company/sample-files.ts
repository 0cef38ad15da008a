/*
 * Produces the bytes and media type of a sample file from nothing but its name. Videos all share
 * one bundled film, while other files get text from a function chosen by extension. The PDF is
 * assembled by hand, and its index needs exact byte positions, so its text is kept to single-byte
 * characters.
 */
import { mediaTypeOf } from '#/platform/mediaTypes';
import type { StoredFile } from './files';
import film from './sorting-line.mp4?inline';

type CreateContent = (title: string) => string;

/** Functions that create a sample file, by file extension. */
const contentByExtension: Readonly<Record<string, CreateContent>> = {
  pdf: createPdf,
  csv: () => 'Region,Parcels,On time\nNorth,48210,97 %\nEast,39077,96 %\nSouth,51644,98 %\n',
  txt: (title) => `${title}\n\nAsk away. We collect everything here and answer on Fridays.\n`,
};

/** Creates a valid file of the type that its extension says, with its name as the title. */
export function createFile(name: string): StoredFile {
  const type = mediaTypeOf(name) ?? 'text/plain';
  if (type === 'video/mp4') return { content: createFileContent(film), type };
  // “plan.v2.pdf” gives the extension “pdf” and the title “plan.v2”. An extension without a
  // function gives an empty file.
  const dot = name.lastIndexOf('.');
  const content = contentByExtension[name.slice(dot + 1)]?.(name.slice(0, dot)) ?? '';
  return { content: new TextEncoder().encode(content), type };
}

/**
 * The slice still begins with the comma, which Node's base64 decoder skips.
 */
const createFileContent = (dataUrl: string) =>
  new Uint8Array(Buffer.from(dataUrl.slice(dataUrl.indexOf(',')), 'base64'));

function createPdf(title: string): string {
  // Printable ASCII takes one byte per character, so string lengths can serve as byte counts
  // below. Brackets and backslashes would break the PDF string, so “Q3 (draft)” becomes “Q3
  // \(draft\)”.
  const text = title.replace(/[^ -~]/g, ' ').replace(/[()\\]/g, '\\$&');
  const drawing = `BT /F1 24 Tf 60 760 Td (${text}) Tj /F1 12 Tf 0 -30 Td (Fernhill, for colleagues only) Tj ET`;
  // The position in this list sets the object number: “2 0 R” refers to the second entry, so the
  // order matters.
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    '<< /Type /Pages /Kids [3 0 R] /Count 1 >>',
    '<< /Type /Page /Parent 2 0 R /MediaBox [0 0 595 842] /Contents 4 0 R /Resources << /Font << /F1 5 0 R >> >> >>',
    `<< /Length ${drawing.length} >>\nstream\n${drawing}\nendstream`,
    '<< /Type /Font /Subtype /Type1 /BaseFont /Helvetica >>',
  ];
  let file = '%PDF-1.4\n';
  const places = objects.map((object, index) => {
    // Taken before the object is appended. The first is 9, the length of the header line, and is
    // written as 0000000009.
    const offset = file.length;
    file += `${index + 1} 0 obj\n${object}\nendobj\n`;
    return `${String(offset).padStart(10, '0')} 00000 n \n`;
  });
  // The five objects and the free entry 0 make 6.
  const size = objects.length + 1;
  const table = `xref\n0 ${size}\n0000000000 65535 f \n${places.join('')}`;
  // `file` doesn't contain the table yet, so its length is where the table starts.
  return `${file}${table}trailer\n<< /Size ${size} /Root 1 0 R >>\nstartxref\n${file.length}\n%%EOF\n`;
}
