import { toDataUrl } from '#/platform/files';

export type LoadPicture = (address: string, signal: AbortSignal) => Promise<Blob>;

/** One view's hold on a picture. */
interface PictureReference {
  /** Where an `<img>` finds it. */
  readonly source: Promise<string>;
  release(): void;
}

interface CachedPicture {
  referenceCount: number;
  size: number;
  ready?: string;
  /** Goes with its last view. */
  isDeletedWhenUnused?: boolean;
  readonly source: Promise<string>;
  readonly loading: AbortController;
}

/**
 * Pictures that an `<img>` can't load by itself. One request serves all views of an address. A picture that
 * no view shows any more is kept for scrolling back, until newer pictures need the room.
 */
export class PictureCache {
  /** The least recently taken first. */
  readonly #pictures = new Map<string, CachedPicture>();
  #size = 0;

  constructor(
    private readonly load: LoadPicture,
    private readonly available = 16_000_000,
  ) {}

  /** The source of a picture that can be shown without waiting. */
  findLoaded(address: string): string | undefined {
    return this.#pictures.get(address)?.ready;
  }

  acquire(address: string): PictureReference {
    const picture = this.#pictures.get(address) ?? this.#start(address);
    picture.referenceCount += 1;
    this.#pictures.delete(address);
    this.#pictures.set(address, picture);
    return {
      source: picture.source,
      release: () => {
        picture.referenceCount -= 1;
        // The next view of the same picture may take it in the same breath.
        queueMicrotask(() => {
          const isWanted = picture.ready && !picture.isDeletedWhenUnused;
          if (picture.referenceCount === 0 && !isWanted) this.#drop(address, picture);
          this.#makeRoom(this.available);
        });
      },
    };
  }

  /** Forgets everything: the next user of the device must not find it. */
  clear(): void {
    for (const picture of this.#pictures.values()) picture.isDeletedWhenUnused = true;
    this.#makeRoom(0);
  }

  #start(address: string): CachedPicture {
    const loading = new AbortController();
    const source = this.load(address, loading.signal).then(async (blob) => {
      loading.signal.throwIfAborted();
      const ready = await createPictureUrl(blob);
      loading.signal.throwIfAborted();
      picture.ready = ready;
      picture.size = blob.size;
      this.#size += blob.size;
      this.#makeRoom(this.available);
      return picture.ready;
    });
    const picture: CachedPicture = { referenceCount: 0, size: 0, source, loading };
    source.catch(() => this.#drop(address, picture));
    return picture;
  }

  #makeRoom(available: number): void {
    for (const [address, picture] of this.#pictures) {
      if (this.#size <= available) return;
      if (picture.referenceCount === 0) this.#drop(address, picture);
    }
  }

  #drop(address: string, picture: CachedPicture): void {
    if (this.#pictures.get(address) !== picture) return;
    this.#pictures.delete(address);
    this.#size -= picture.size;
    picture.loading.abort();
    if (picture.ready) URL.revokeObjectURL(picture.ready);
  }
}

/**
 * A vector picture may hold a script. It never runs in an `<img>`, but in a tab of its own a "blob:"
 * address would let it run as the app; one that starts with "data:" has no rights at all.
 */
const createPictureUrl = (blob: Blob) =>
  blob.type.startsWith('image/svg') ? toDataUrl(blob) : URL.createObjectURL(blob);
