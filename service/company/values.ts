/** What the company wants to be known for; thanks and awards name one of them. */
interface CoreValue {
  readonly id: string;
  readonly name: string;
  readonly description: string;
}

/** What a core value is called within a text. */
export const hashtagOf = (name: string) => `#${name.replaceAll(' ', '')}`;

export const coreValues: readonly CoreValue[] = [
  {
    id: 'value-1',
    name: 'Care First',
    description: 'We look after the person before the ticket.',
  },
  {
    id: 'value-2',
    name: 'Own It',
    description: 'We finish what we start, and say early when we can’t.',
  },
  {
    id: 'value-3',
    name: 'Stay Curious',
    description: 'We ask why once more than feels comfortable.',
  },
  {
    id: 'value-4',
    name: 'Better Together',
    description: 'We share credit, context and the last biscuit.',
  },
  {
    id: 'value-5',
    name: 'Keep It Simple',
    description: 'We take away until only the useful is left.',
  },
];
