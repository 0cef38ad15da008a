/** First and last names of one culture. Some are written in their own script. */
export interface Culture {
  readonly country: string;
  readonly language: string;
  readonly women: readonly string[];
  readonly men: readonly string[];
  readonly families: readonly string[];
  /** Whether the last name comes first. */
  readonly familyFirst?: boolean;
}

const words = (text: string) => text.split(' ');

export const cultures: readonly Culture[] = [
  {
    country: 'IN',
    language: 'en',
    women: words('Ananya Diya Kavya Lakshmi Meera Nandini Priya Sunita Swati Tara'),
    men: words('Aditya Arjun Dev Harish Karthik Nikhil Rahul Sanjay Varun Vikram'),
    families: words('Banerjee Chatterjee Desai Iyer Kulkarni Menon Nair Patel Rao Subramanian'),
  },
  {
    country: 'GB',
    language: 'en',
    women: words('Alice Charlotte Eleanor Grace Harriet Imogen Nia Poppy Rosalind Seren'),
    men: words('Alfie Callum Ewan George Harry Jacob Owen Rhys Theo William'),
    families: words('Ashworth Bennett Campbell Davies Fairbairn Hughes Pemberton Shaw Whitlock'),
  },
  {
    country: 'NG',
    language: 'en',
    women: words('Adaeze Amara Chiamaka Funmilayo Ngozi Olanna Temitope Yewande'),
    men: words('Babatunde Chinedu Emeka Femi Ikenna Kelechi Obinna Tunde'),
    families: words('Adeyemi Balogun Eze Nwachukwu Okafor Okonkwo Oluwaseun Onyekachi'),
  },
  {
    country: 'US',
    language: 'en',
    women: words('Aaliyah Brooke Destiny Hannah Jasmine Madison Morgan Naomi Sierra'),
    men: words('Andre Caleb Dwayne Ethan Isaiah Jordan Marcus Tyler Wyatt'),
    families: words('Brooks Carter Coleman Fitzgerald Greene Harrington Jackson Reed Washington'),
  },
  {
    country: 'ES',
    language: 'es',
    women: words('Alba Carmen Inés Lucía Marisol Nuria Paloma Ximena'),
    men: words('Álvaro Diego Íñigo Javier Mateo Rafael Sebastián Tomás'),
    families: ['García Márquez', 'Fernández de la Vega', 'Ibáñez Soler', 'Núñez', 'Ortega Ríos'],
  },
  {
    country: 'BR',
    language: 'pt',
    women: words('Beatriz Camila Fernanda Isabela Letícia Mariana Thaís'),
    men: words('Caio Felipe Gustavo João Otávio Thiago Vinícius'),
    families: ['Albuquerque', 'da Conceição', 'dos Santos', 'Figueiredo', 'Guimarães', 'Nogueira'],
  },
  {
    country: 'DE',
    language: 'de',
    women: words('Anneliese Franziska Greta Jördis Katharina Lieselotte Wiebke'),
    men: words('Björn Friedrich Jürgen Kilian Lennart Maximilian Sönke'),
    families: words('Bauer Grünwald Hoffmann Krüger Müller Schäfer Steinbrück Weiß'),
  },
  {
    country: 'FR',
    language: 'fr',
    women: words('Amélie Chloé Delphine Éloïse Margaux Océane Sidonie'),
    men: words('Anatole Bastien Étienne François Loïc Rémi Théophile'),
    families: ['Beaumont', 'Chevalier', 'de La Rochefoucauld', 'Dupré', 'Lefèvre', 'Roussel'],
  },
  {
    country: 'PL',
    language: 'pl',
    women: words('Agnieszka Elżbieta Kinga Małgorzata Zuzanna'),
    men: words('Bartłomiej Grzegorz Łukasz Paweł Wojciech'),
    families: words('Brzęczyszczykiewicz Dąbrowski Kowalczyk Mazur Wiśniewski Zając'),
  },
  {
    country: 'VN',
    language: 'vi',
    women: ['Bích Ngọc', 'Hồng Nhung', 'Mai Lan', 'Thu Hà', 'Thùy Linh'],
    men: ['Anh Tuấn', 'Đức Minh', 'Hữu Phước', 'Quang Huy', 'Văn Toàn'],
    families: words('Đặng Hoàng Lê Nguyễn Phạm Trần'),
    familyFirst: true,
  },
  {
    country: 'JP',
    language: 'ja',
    women: words('葵 さくら 美咲 陽菜 結衣'),
    men: words('翔太 大輔 拓海 蓮 悠斗'),
    families: words('伊藤 佐藤 鈴木 高橋 渡辺'),
    familyFirst: true,
  },
  {
    country: 'KR',
    language: 'ko',
    women: words('서연 지우 하은 민서'),
    men: words('도윤 민준 지훈 현우'),
    families: words('김 박 이 최'),
    familyFirst: true,
  },
  {
    country: 'AE',
    language: 'ar',
    women: words('ليلى مريم نور سلمى'),
    men: words('خالد عمر يوسف طارق'),
    families: words('الحداد الفاسي المنصوري النجار'),
  },
  {
    country: 'TH',
    language: 'th',
    women: words('กมลชนก ปิยะนุช อรทัย'),
    men: words('ณัฐวุฒิ ธนพล สมชาย'),
    families: words('ศรีสุวรรณ วงศ์ใหญ่ รัตนพงษ์ไพบูลย์'),
  },
  {
    country: 'GR',
    language: 'en',
    women: words('Αικατερίνη Δήμητρα Ευαγγελία'),
    men: words('Κωνσταντίνος Νικόλαος Σταύρος'),
    families: words('Αντωνίου Παπαδόπουλος Χατζηδάκης'),
  },
];

/** Very long, short or unusual names, to test the layout. */
export const remarkableNames: readonly [given: string, middle: string, family: string][] = [
  ['Wilhelmina Alexandrina', 'Frederika Louise', 'van Oosterhout-Wijngaarden tot Blijdenstein'],
  ['Venkata Satyanarayana', 'Subrahmanyam', 'Thiruvenkatanathan Krishnamoorthy'],
  ['Bo', '', 'Li'],
  ['Siobhán', 'Caoimhe', "O'Shaughnessy-Ní Dhomhnaill"],
  ['Kealiʻiokalani', 'Leinaʻala', 'Kahananuiokalaniakeakekualoa'],
];
