/** Whether a URL can lead to a video. It must have a path. */
export const isEmbeddable = (url: string) => /^https?:\/\/[^\s/?#]+\/\S*$/i.test(url.trim());
