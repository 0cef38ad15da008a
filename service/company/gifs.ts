interface Gif {
  readonly text: string;
  readonly about: string;
}

export const gifs: readonly Gif[] = [
  { text: 'Party', about: 'celebrate friday birthday dance fun' },
  { text: 'Dance', about: 'party happy success green build' },
  { text: 'High five', about: 'hand team great well done' },
  { text: 'Thank you', about: 'thanks grateful heart' },
  { text: 'Bravo', about: 'applause clap great well done' },
  { text: 'Happy birthday', about: 'cake party celebrate wish' },
  { text: 'Well done', about: 'great applause success' },
  { text: 'Yes!', about: 'success win happy agree' },
  { text: 'No way', about: 'surprise what wow' },
  { text: 'Wow', about: 'surprise great amazing' },
  { text: 'Coffee?', about: 'break tea morning tired' },
  { text: 'Good morning', about: 'coffee hello sun monday' },
  { text: 'Friday', about: 'weekend party happy' },
  { text: 'Monday', about: 'tired morning coffee' },
  { text: 'Good luck', about: 'fingers crossed wish' },
  { text: 'Oops', about: 'sorry mistake' },
  { text: 'Sorry', about: 'oops mistake' },
  { text: 'Hooray', about: 'celebrate happy success party' },
  { text: 'You rock', about: 'great star thanks' },
  { text: 'Team', about: 'together we great' },
  { text: 'On my way', about: 'run late coming' },
  { text: 'Lunch?', about: 'food hungry break' },
  { text: 'Mind blown', about: 'wow surprise amazing' },
  { text: 'Welcome', about: 'hello new joiner' },
  { text: 'See you', about: 'bye goodbye weekend' },
  { text: 'LOL', about: 'laugh funny joke' },
];

export const gifPath = ({ text }: Gif) => `gifs/${text.toLowerCase().replace(/[^a-z]+/g, '-')}.gif`;

export const findGifs = (wanted: string) =>
  gifs.filter(({ text, about }) =>
    `${text} ${about}`.toLowerCase().includes(wanted.trim().toLowerCase()),
  );
