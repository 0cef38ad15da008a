import { toDataUrl } from '#/platform/files';

export type LoadPicture = (url: string, signal: AbortSignal) => Promise<Blob>;

/** Keeps a picture in the cache while a view uses it. */
interface PictureReference {
  /** The URL for an `<img>`. */
  readonly source: Promise<string>;
  release(): void;
}

interface CachedPicture {
  referenceCount: number;
  size: number;
  ready?: string;
  readonly source: Promise<string>;
  readonly loading: AbortController;
}

/**
 * Loads and caches pictures that an `<img>` can't load directly. All views of a URL share one
 * request. Unused pictures stay in the cache until newer ones need the space.
 */
export class PictureCache {
  /** Ordered by last use, oldest first. */
  readonly #pictures = new Map<string, CachedPicture>();
  #size = 0;

  constructor(
    private readonly load: LoadPicture,
    private readonly maxSize = 16_000_000,
  ) {}

  findLoaded(url: string): string | undefined {
    return this.#pictures.get(url)?.ready;
  }

  acquire(url: string): PictureReference {
    const picture = this.#pictures.get(url) ?? this.#start(url);
    picture.referenceCount += 1;
    this.#pictures.delete(url);
    this.#pictures.set(url, picture);
    return {
      source: picture.source,
      release: () => {
        picture.referenceCount -= 1;
        // Another view may request the same picture in this tick.
        queueMicrotask(() => {
          if (picture.referenceCount === 0 && !picture.ready) this.#drop(url, picture);
          this.#freeSpace();
        });
      },
    };
  }

  #start(url: string): CachedPicture {
    const abortController = new AbortController();
    const source = this.load(url, abortController.signal).then(async (blob) => {
      abortController.signal.throwIfAborted();
      const loadedUrl = await createPictureUrl(blob);
      abortController.signal.throwIfAborted();
      picture.ready = loadedUrl;
      picture.size = blob.size;
      this.#size += blob.size;
      this.#freeSpace();
      return picture.ready;
    });
    const picture: CachedPicture = { referenceCount: 0, size: 0, source, loading: abortController };
    source.catch(() => this.#drop(url, picture));
    return picture;
  }

  #freeSpace(): void {
    for (const [url, picture] of this.#pictures) {
      if (this.#size <= this.maxSize) return;
      if (picture.referenceCount === 0) this.#drop(url, picture);
    }
  }

  #drop(url: string, picture: CachedPicture): void {
    if (this.#pictures.get(url) !== picture) return;
    this.#pictures.delete(url);
    this.#size -= picture.size;
    picture.loading.abort();
    if (picture.ready) URL.revokeObjectURL(picture.ready);
  }
}

/**
 * Returns a `data:` URL for an SVG. If users open a `blob:` URL in a new tab, scripts in the SVG
 * could access the data of the app.
 */
const createPictureUrl = (blob: Blob) =>
  blob.type.startsWith('image/svg') ? toDataUrl(blob) : URL.createObjectURL(blob);
