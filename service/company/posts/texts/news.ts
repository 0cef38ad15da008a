/** Short posts in the main feed. `{1}` stands for a colleague. */
export const news: readonly string[] = [
  'Parking deck C is open again. Yes, both lifts.',
  'A customer sent us biscuits in the shape of our vans. They lasted four minutes.',
  'Please welcome the therapy dog, Biscuit, who is with us every second Tuesday. He has no opinion on your quarterly figures.',
  'First-aid training has three places left next Wednesday. You need no talent for it, only two hands.',
  'Whoever left the thank-you note on my desk: it worked.',
  'We passed the safety audit without a single remark. The auditor asked for the recipe of {1}’s lemon cake, though.',
  'The fire drill took six minutes and twelve seconds. Last year it was nine. Well run, or rather: well walked.',
  'Quiet room 2 is now really quiet. We found the humming.',
  'Our apprentices passed their exams, all seven of them. One of them with the best marks in the county.',
  'If you are looking for the good scissors: so am I.',
  'The new headsets are here. Please hand in the old ones, even those with sentimental value.',
  'Thank you for 214 blood donations this year. Two hundred and fourteen!',
  'We now have a shelf for board games on the second floor. The rules of the missing rule book are up to you.',
  'The language café starts again on Monday, this time with Portuguese, Polish and “explaining cricket”.',
  'Today I learnt that {1} speaks five languages and plays the accordion. What else are you all hiding?',
  'The heating on the third floor is fixed. You may give the blankets back now.',
  'Reminder: the charity bake sale needs bakers. It has enough eaters.',
  'Our returns team answered every open ticket before the weekend. Every. Single. One.',
  'The lost umbrella collection has reached forty. Pick one, any one.',
  'Working hours over the holidays are in the calendar. Please put yours in, too, so that nobody waits for you in vain.',
  'Five years ago today we shipped our millionth parcel. It was a garden gnome.',
  'New on the intranet: a map of all defibrillators. Have a look now, so that you never have to look for it.',
  'The company choir is short of basses, tenors, and people who can keep a straight face during the warm-up.',
  'Somebody has been watering the plastic plant by reception for a year. We are not laughing. We are touched.',
  'The bus from the station now leaves every ten minutes in the morning. You asked, they listened.',
  'I asked for help at 16:55 on a Friday and four people stood up. That’s all. That’s the post.',
  'Next week’s visitors come from the Osaka office. Let’s show them where the good coffee is.',
  'Salary letters go out on Thursday. If anything looks odd, talk to us before you talk to your calculator.',
  'The photo wall by the stairs has room for twelve more pictures. Bring yours to {1}.',
  'A big thank you to the night shift. Most of us never see you, and all of us notice when you’re not there.',
  'We are trying out a meeting-free Wednesday for six weeks. What you do with it is up to you.',
  'The vending machine gives change again. It also gives advice, if you press C7.',
];

/** Long posts with headings, lists and quotes. Only the website has an editor for these. */
export const longPosts: readonly string[] = [
  `## What changes on Monday
The new rota is here, after three months of talking to every shift.
- Early shifts start at **06:30**, not at 06:00
- Nobody works more than two weekends in a row
- Swapping a shift takes one message instead of a form
  - to your team lead for the same week
  - to the planning desk for any other
Questions? {1} knows the answers, and I know {1}.`,

  `## How to get a good photo of your team
1. Stand by a window, never in front of it.
2. Take three pictures. Somebody always blinks.
3. Say something silly just before the *fourth* one.
4. Use the fourth one.`,

  `A customer wrote to us this morning:
> I had given up on the parcel, and on the day. Then your colleague rang me herself, stayed on the line and found it two streets away. It was my father’s watch.
I have nothing to add. {#Care First}`,

  `### Three things I got wrong in my first year as a lead
1. I answered questions that nobody had asked.
2. I thought that being available meant being **interrupted**.
3. I said “we” when I meant “you” and “I” when it was “we”.
If you are new to this as well, come and have a coffee. The [reading list](https://wiki.fernhill.example/new-leads) is short and good.`,

  `# We did it
Twelve months, four sites, one system. Since 04:10 this morning every parcel in every depot goes through the same software, and the old servers are off.
Thank you, {1}. Thank you to everybody who tested at weekends, wrote down what was missing and believed the date when I didn’t. {#Better Together}
**Cake: canteen, 15:00. All of it.**`,

  `Two questions came up again and again at the town hall, so here are the answers in writing.
**Will we open a site abroad?** Not this year. We would rather do three things well than four things tired.
**What happens to the bonus?** It stays, it grows with the company’s result, and you will see the sum on one page, without footnotes. The page is here: https://wiki.fernhill.example/bonus or ask finance@fernhill.example.`,

  `I have been asked to keep this short, so I will try. When I started here, the company was a van, a telephone and an argument about who would clean the van. Today I handed over my keys, my chair and my half of the argument. In between lie twenty-two years, in which I learnt that most problems get smaller when you say them aloud, that the person who brings the post knows more than the organisation chart, and that nobody has ever regretted going home in time for a school play.

I want to thank the early shift, who taught me to listen before nine in the morning. I want to thank the drivers, who never once told me what they really thought of my first route planner. I want to thank {1}, who did tell me, and who was right.

Please look after each other. Ask the new ones how they are, and then ask again on a Thursday, when they have stopped being polite. Keep the ugly plant in the entrance: it has survived three moves and a flood, and I am fairly sure that it is holding up the building.

And if you ever see a tall man in the warehouse café on a Tuesday, reading the notice board with great interest: pour him a coffee. He will have a lot of time, and very few opinions about your rota.`,
];

/** Posts in other languages, by the language of the author. */
export const newsByLanguage: Readonly<Record<string, readonly string[]>> = {
  es: [
    '¡Gracias a todas las personas que vinieron ayer a la comida de equipo! La próxima vez traigo más tortilla. Y otra sin cebolla, no os peleéis.',
    'Hoy hace tres años que llegué con dos maletas y ni una palabra de inglés. Gracias por la paciencia, {1}.',
  ],
  pt: [
    'Conseguimos! O novo armazém do Porto abriu hoje às sete da manhã, com café para toda a gente.',
    'Alguém quer praticar português ao almoço? Quarta-feira, mesa ao pé da janela.',
  ],
  de: [
    'Der Betriebsausflug steht: Wir wandern. Es gibt eine Geschwindigkeitsbegrenzung und sehr viel Kartoffelsalat.',
    'Kurzer Hinweis aus der Rechnungsprüfung: Die Reisekostenabrechnungsbelegnummernvergabe geschieht ab sofort automatisch. Das Wort bleibt uns leider erhalten.',
  ],
  fr: [
    'Merci à l’équipe de nuit, qui a tout remis en ordre avant même que l’on s’en aperçoive. Chapeau !',
    'Le club de lecture cherche des idées pour l’été. Les pavés de 900 pages sont exclus d’office.',
  ],
  pl: [
    'Dziękuję całemu zespołowi za pomoc przy przeprowadzce. Kawa i sernik czekają na drugim piętrze.',
  ],
  vi: [
    'Cảm ơn mọi người đã giúp tôi trong tuần đầu tiên. Thứ Sáu này tôi mời cả phòng ăn phở nhé!',
  ],
  ja: [
    '新しい倉庫の見学会に参加してくださった皆さん、ありがとうございました。写真は来週共有します。',
  ],
  ko: ['이번 프로젝트를 함께해 주신 모든 분께 감사드립니다. 덕분에 마감보다 이틀 먼저 끝냈습니다!'],
  ar: [
    'شكرًا لكل من ساعدنا في نقل المكتب يوم الخميس. انتهينا قبل الموعد بساعتين، والفضل لكم جميعًا.',
    'أهلًا بالزملاء الجدد في فريق خدمة العملاء! القهوة عليّ صباح الأحد.',
  ],
  th: ['ขอบคุณทุกคนที่มาช่วยกันจัดงานเมื่อวานนี้ ปีหน้าเราจะมีขนมมากกว่านี้แน่นอน'],
};
