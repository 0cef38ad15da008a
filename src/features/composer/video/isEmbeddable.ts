/** Whether an address can lead to a film: it names more than a website. */
export const isEmbeddable = (address: string) =>
  /^https?:\/\/[^\s/?#]+\/\S*$/i.test(address.trim());
