/** Whether a URL can lead to a video. It must have a path. */
export const isEmbeddable = (address: string) =>
  /^https?:\/\/[^\s/?#]+\/\S*$/i.test(address.trim());
