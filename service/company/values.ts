/** A value of the company, such as "Own It", that thank-yous and awards refer to. */
interface CoreValue {
  readonly id: string;
  readonly name: string;
}

/** Returns the hashtag that stands for a core value in a text. */
export const hashtagOf = (name: string) => `#${name.replaceAll(' ', '')}`;

export const coreValues: readonly CoreValue[] = [
  { id: 'value-1', name: 'Care First' },
  { id: 'value-2', name: 'Own It' },
  { id: 'value-3', name: 'Stay Curious' },
  { id: 'value-4', name: 'Better Together' },
  { id: 'value-5', name: 'Keep It Simple' },
];

export const coreValueWith = (id?: string) => coreValues.find((value) => value.id === id);
