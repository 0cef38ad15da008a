/**
 * Offers a fixed list of GIFs that can be searched by caption and keywords, and derives the path
 * of each image from its caption, so changing a caption changes the path as well.
 */
interface Gif {
  readonly text: string;
  readonly keywords: string;
}

export const gifs: readonly Gif[] = [
  { text: 'Party', keywords: 'celebrate friday birthday dance fun' },
  { text: 'Dance', keywords: 'party happy success green build' },
  { text: 'High five', keywords: 'hand team great well done' },
  { text: 'Thank you', keywords: 'thanks grateful heart' },
  { text: 'Bravo', keywords: 'applause clap great well done' },
  { text: 'Happy birthday', keywords: 'cake party celebrate wish' },
  { text: 'Well done', keywords: 'great applause success' },
  { text: 'Yes!', keywords: 'success win happy agree' },
  { text: 'No way', keywords: 'surprise what wow' },
  { text: 'Wow', keywords: 'surprise great amazing' },
  { text: 'Coffee?', keywords: 'break tea morning tired' },
  { text: 'Good morning', keywords: 'coffee hello sun monday' },
  { text: 'Friday', keywords: 'weekend party happy' },
  { text: 'Monday', keywords: 'tired morning coffee' },
  { text: 'Good luck', keywords: 'fingers crossed wish' },
  { text: 'Oops', keywords: 'sorry mistake' },
  { text: 'Sorry', keywords: 'oops mistake' },
  { text: 'Hooray', keywords: 'celebrate happy success party' },
  { text: 'You rock', keywords: 'great star thanks' },
  { text: 'Team', keywords: 'together we great' },
  { text: 'On my way', keywords: 'run late coming' },
  { text: 'Lunch?', keywords: 'food hungry break' },
  { text: 'Mind blown', keywords: 'wow surprise amazing' },
  { text: 'Welcome', keywords: 'hello new joiner' },
  { text: 'See you', keywords: 'bye goodbye weekend' },
  { text: 'LOL', keywords: 'laugh funny joke' },
];

/**
 * Each run of characters other than a to z becomes one hyphen, even at the end: "High five" gives
 * "gifs/high-five.gif" and "Yes!" gives "gifs/yes-.gif".
 */
export const gifPath = ({ text }: Gif) => `gifs/${text.toLowerCase().replace(/[^a-z]+/g, '-')}.gif`;

/**
 * The search text has to occur as one piece, in any case: "great well" finds "Bravo", but "well
 * great" finds nothing. Parts of words match too, and an empty text returns the whole list.
 */
export const findGifs = (searchText: string) =>
  gifs.filter(({ text, keywords }) =>
    `${text} ${keywords}`.toLowerCase().includes(searchText.trim().toLowerCase()),
  );
