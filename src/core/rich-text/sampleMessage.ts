interface SampleEntity {
  readonly type: string;
  readonly data: object;
}

interface SampleParagraph {
  readonly text: string;
  readonly type?: string;
  readonly depth?: number;
  readonly data?: object;
  /** Styles and entities, each with the words that it applies to. */
  readonly marks?: readonly (readonly [words: string, mark: string | SampleEntity])[];
}

/** Creates a message in the format of the website, for tests and the gallery. */
export function sampleMessage(...paragraphs: readonly (string | SampleParagraph)[]): string {
  const entityMap: Record<string, SampleEntity> = {};
  const blocks = paragraphs.map((input) => {
    const { marks = [], ...paragraph } = typeof input === 'string' ? { text: input } : input;
    const entityRanges: object[] = [];
    const inlineStyleRanges: object[] = [];
    for (const [words, mark] of marks) {
      const range = { offset: paragraph.text.indexOf(words), length: words.length };
      const key = Object.keys(entityMap).length;
      if (typeof mark === 'string') inlineStyleRanges.push({ ...range, style: mark });
      else entityRanges.push({ ...range, key });
      if (typeof mark !== 'string') entityMap[key] = mark;
    }
    return { type: 'unstyled', depth: 0, ...paragraph, entityRanges, inlineStyleRanges };
  });
  return JSON.stringify({ blocks, entityMap });
}

export const person = (name: string, user_id: string): SampleEntity => ({
  type: 'mention',
  data: { mention: { name, user_id, avatar: '', email: `${user_id}@fernhill.example` } },
});

export const coreValue = (name: string, id: string): SampleEntity => ({
  type: '#mention',
  data: { mention: { name, id } },
});

export const link = (url: string | object): SampleEntity => ({ type: 'LINK', data: { url } });
