/** What the company's rules do not allow. The message is for whoever tried. */
export class NotPossible extends Error {}
