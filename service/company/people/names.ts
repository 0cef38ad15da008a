/** First and last names of one culture. Some are written in their own script. */
export interface Culture {
  /**
   * Copied to each person who gets a random name from this culture. Colleagues with a fixed name
   * get "GB" instead, whatever culture was drawn for them.
   */
  readonly country: string;
  /**
   * Also the key for the language names in the profiles. A code without an entry there adds no
   * language to the profile, which suits "en", because English is listed for everybody. Any other
   * new code needs an entry there too.
   */
  readonly language: string;
  /**
   * First names for people whose gender is "female". An entry may consist of two words, such as
   * "Bích Ngọc", and still counts as one first name.
   */
  readonly women: readonly string[];
  /**
   * First names for everybody else, so both lists need at least one entry.
   */
  readonly men: readonly string[];
  /**
   * Drawn separately from the first name, so two people can share a full name. Spaces and accents
   * are kept for display and removed only for the email address: "da Conceição" becomes
   * "daconceicao" there.
   */
  readonly families: readonly string[];
  /** Whether the last name comes first. */
  readonly familyFirst?: boolean;
}

/**
 * Splits at every single space, so a double space would add an empty name to the list. Names that
 * contain a space must be written as an array instead: "García Márquez" would otherwise become two
 * families. The function has to stay above `cultures`, which calls it while the module loads.
 */
const splitWords = (text: string) => text.split(' ');

/**
 * One entry is drawn for each person, and the first and last name both come from it, so that they
 * match in script and origin. With `familyFirst`, 葵 from the family 佐藤 has the full name "佐藤 葵",
 * while `firstName` and `lastName` keep their meaning. Unusual names replace only the name: the
 * country, the language and the name order still come from the drawn entry.
 */
export const cultures: readonly Culture[] = [
  {
    country: 'IN',
    language: 'en',
    women: splitWords('Ananya Diya Kavya Lakshmi Meera Nandini Priya Sunita Swati Tara'),
    men: splitWords('Aditya Arjun Dev Harish Karthik Nikhil Rahul Sanjay Varun Vikram'),
    families: splitWords(
      'Banerjee Chatterjee Desai Iyer Kulkarni Menon Nair Patel Rao Subramanian',
    ),
  },
  {
    country: 'GB',
    language: 'en',
    women: splitWords('Alice Charlotte Eleanor Grace Harriet Imogen Nia Poppy Rosalind Seren'),
    men: splitWords('Alfie Callum Ewan George Harry Jacob Owen Rhys Theo William'),
    families: splitWords(
      'Ashworth Bennett Campbell Davies Fairbairn Hughes Pemberton Shaw Whitlock',
    ),
  },
  {
    country: 'NG',
    language: 'en',
    women: splitWords('Adaeze Amara Chiamaka Funmilayo Ngozi Olanna Temitope Yewande'),
    men: splitWords('Babatunde Chinedu Emeka Femi Ikenna Kelechi Obinna Tunde'),
    families: splitWords('Adeyemi Balogun Eze Nwachukwu Okafor Okonkwo Oluwaseun Onyekachi'),
  },
  {
    country: 'US',
    language: 'en',
    women: splitWords('Aaliyah Brooke Destiny Hannah Jasmine Madison Morgan Naomi Sierra'),
    men: splitWords('Andre Caleb Dwayne Ethan Isaiah Jordan Marcus Tyler Wyatt'),
    families: splitWords(
      'Brooks Carter Coleman Fitzgerald Greene Harrington Jackson Reed Washington',
    ),
  },
  {
    country: 'ES',
    language: 'es',
    women: splitWords('Alba Carmen Inés Lucía Marisol Nuria Paloma Ximena'),
    men: splitWords('Álvaro Diego Íñigo Javier Mateo Rafael Sebastián Tomás'),
    families: ['García Márquez', 'Fernández de la Vega', 'Ibáñez Soler', 'Núñez', 'Ortega Ríos'],
  },
  {
    country: 'BR',
    language: 'pt',
    women: splitWords('Beatriz Camila Fernanda Isabela Letícia Mariana Thaís'),
    men: splitWords('Caio Felipe Gustavo João Otávio Thiago Vinícius'),
    families: ['Albuquerque', 'da Conceição', 'dos Santos', 'Figueiredo', 'Guimarães', 'Nogueira'],
  },
  {
    country: 'DE',
    language: 'de',
    women: splitWords('Anneliese Franziska Greta Jördis Katharina Lieselotte Wiebke'),
    men: splitWords('Björn Friedrich Jürgen Kilian Lennart Maximilian Sönke'),
    families: splitWords('Bauer Grünwald Hoffmann Krüger Müller Schäfer Steinbrück Weiß'),
  },
  {
    country: 'FR',
    language: 'fr',
    women: splitWords('Amélie Chloé Delphine Éloïse Margaux Océane Sidonie'),
    men: splitWords('Anatole Bastien Étienne François Loïc Rémi Théophile'),
    families: ['Beaumont', 'Chevalier', 'de La Rochefoucauld', 'Dupré', 'Lefèvre', 'Roussel'],
  },
  {
    country: 'PL',
    language: 'pl',
    women: splitWords('Agnieszka Elżbieta Kinga Małgorzata Zuzanna'),
    men: splitWords('Bartłomiej Grzegorz Łukasz Paweł Wojciech'),
    families: splitWords('Brzęczyszczykiewicz Dąbrowski Kowalczyk Mazur Wiśniewski Zając'),
  },
  {
    country: 'VN',
    language: 'vi',
    women: ['Bích Ngọc', 'Hồng Nhung', 'Mai Lan', 'Thu Hà', 'Thùy Linh'],
    men: ['Anh Tuấn', 'Đức Minh', 'Hữu Phước', 'Quang Huy', 'Văn Toàn'],
    families: splitWords('Đặng Hoàng Lê Nguyễn Phạm Trần'),
    familyFirst: true,
  },
  {
    country: 'JP',
    language: 'ja',
    women: splitWords('葵 さくら 美咲 陽菜 結衣'),
    men: splitWords('翔太 大輔 拓海 蓮 悠斗'),
    families: splitWords('伊藤 佐藤 鈴木 高橋 渡辺'),
    familyFirst: true,
  },
  {
    country: 'KR',
    language: 'ko',
    women: splitWords('서연 지우 하은 민서'),
    men: splitWords('도윤 민준 지훈 현우'),
    families: splitWords('김 박 이 최'),
    familyFirst: true,
  },
  {
    country: 'AE',
    language: 'ar',
    women: splitWords('ليلى مريم نور سلمى'),
    men: splitWords('خالد عمر يوسف طارق'),
    families: splitWords('الحداد الفاسي المنصوري النجار'),
  },
  {
    country: 'TH',
    language: 'th',
    women: splitWords('กมลชนก ปิยะนุช อรทัย'),
    men: splitWords('ณัฐวุฒิ ธนพล สมชาย'),
    families: splitWords('ศรีสุวรรณ วงศ์ใหญ่ รัตนพงษ์ไพบูลย์'),
  },
  {
    country: 'GR',
    language: 'en',
    women: splitWords('Αικατερίνη Δήμητρα Ευαγγελία'),
    men: splitWords('Κωνσταντίνος Νικόλαος Σταύρος'),
    families: splitWords('Αντωνίου Παπαδόπουλος Χατζηδάκης'),
  },
];

/** Very long, short or unusual names, to test the layout. */
export const unusualNames: readonly [given: string, middle: string, family: string][] = [
  ['Wilhelmina Alexandrina', 'Frederika Louise', 'van Oosterhout-Wijngaarden tot Blijdenstein'],
  ['Venkata Satyanarayana', 'Subrahmanyam', 'Thiruvenkatanathan Krishnamoorthy'],
  ['Bo', '', 'Li'],
  ['Siobhán', 'Caoimhe', "O'Shaughnessy-Ní Dhomhnaill"],
  ['Kealiʻiokalani', 'Leinaʻala', 'Kahananuiokalaniakeakekualoa'],
];
