/** Texts of posts, by the name of the group. `{1}` stands for a member. */
export const groupTexts: Readonly<Record<string, readonly string[]>> = {
  'Everyone at Fernhill': [
    'The new canteen opens on Monday! There will be soup, there will be queues, and there will be a proper espresso machine. Thank you for your patience with the sandwiches.',
    'Our first carbon report is out. We cut emissions from deliveries by 18 % in a year, mostly by sending fewer half-empty vans. The full numbers are on the noticeboard by reception.',
    'A customer wrote in today to say our team “made a terrible week bearable”. I printed it out and put it above my desk.',
    'Lost: one grey scarf, hand-knitted, sentimental value far above market value. Last seen in meeting room Juniper.',
    'The town hall recording is up. If you only have five minutes, jump to the questions at the end. They were excellent.',
    'Reminder: the building closes at 18:00 on Friday so that the lifts can be serviced. Please take your plants home if they need company.',
    'We have been named one of the region’s best places to work, for the third year running. That is you, not the beanbags.',
    'The results of the engagement survey are in. You told us meetings are too long. From next month, thirty minutes becomes twenty-five.',
    'Bike week! Free check-ups in the yard from 8 to 11, and breakfast for everybody who arrives on two wheels.',
    'Big welcome to the team from the Lisbon office, who are with us until Thursday. They brought custard tarts. I repeat: custard tarts.',
    'Snow is forecast for tomorrow. Please work from home if the roads look bad. Nobody needs to be brave for a status meeting.',
    'It has been one year since we moved in here. I went through my photos and found this one from the first morning.',
  ],
  'Product and Design': [
    'Twelve interviews this week, and eleven people looked for the search field in the same wrong place. Then it isn’t the wrong place. Moving it.',
    'The prototype is ready for the bravest of you. It is held together with tape, so be gentle and tell me everything.',
    'Small change, big difference: we removed two fields from the order form and 9 % more people finish it.',
    '{1} ran the best critique session I have been to. Honest, kind, and over in forty minutes.',
  ],
  Engineering: [
    'Release 42 is out. No incidents, no rollbacks, no drama. I had prepared snacks for a long night and ate them anyway.',
    'The nightly build went from 41 minutes to 9. Most of that was one sleep(30) from 2019. We have all forgiven whoever wrote it.',
    'Write-up of Tuesday’s outage is in the wiki. Short version: certificates expire, calendars help.',
    'We deleted 14,000 lines this sprint. If you miss any of them, {1} has offered to read them aloud to you.',
    'Reading group on Thursday: how queues fail. Bring your own queue.',
  ],
  'Customer Care Heroes': [
    'Average waiting time yesterday: 48 seconds. On a Monday. After a bank holiday. Take a bow, everybody.',
    'New help articles on returns are live. If a customer still has to call about it, send me their words and I will rewrite mine.',
    'A customer asked {1} to be “promoted to president”. I have forwarded the request.',
  ],
  'Lunchtime Runners': [
    'Eleven of us today, and only one wrong turning. Same time on Thursday?',
    'The charity run is four weeks away. There is a place for every pace, and a bench for those who would rather cheer.',
    'Personal best for {1} this morning! The rest of us were close behind, for the first hundred metres.',
  ],
  'Books over Coffee': [
    'The vote is in: next month we read something short. The last one was 900 pages and we all pretended.',
    'I left three novels on the shelf by the kitchen. Take one, leave one, no questions.',
  ],
  'Green Office': [
    'The tomatoes on the roof terrace are ready. Take two each and tell nobody in Finance.',
    'We went a whole month without paper cups. The cupboard is full of mugs from companies that no longer exist.',
  ],
  'Parents and Carers': [
    'School holidays start in two weeks. I have collected the day camps that still have places in one list.',
    'Does anybody need a cot? Ours is in good shape, apart from some tooth marks.',
  ],
  'Photo Walks': [
    'Fog until ten, then this. Worth the early alarm.',
    'Next walk: the old harbour. Bring any camera, phones very much included.',
    'Golden hour from the car park roof, of all places.',
  ],
  'Volunteering Days': [
    'Nineteen of us sorted two tonnes of food on Saturday. My arms hurt and I would do it again tomorrow.',
    'The reading programme is looking for ten more people. One hour a week, in the school across the road.',
  ],
  'International Colleagues and Everyone Who Has Ever Moved Countries for a New Job': [
    'I passed the driving test here on the third attempt. Ask me anything about roundabouts.',
    'Found: a bakery that sells proper rye bread. I will share the address in exchange for a good dentist.',
  ],
  'Leadership Circle': [
    'Notes from today’s round: say the hard thing early, say it kindly, write it down.',
    'Budget talks start next week. Please look through your team’s figures before, not during.',
  ],
  'The Old Warehouse': [
    'Who else still has a jumper in the cupboard because of the winter we spent in there?',
    'The last photo before the lights went out. Somebody had written “thank you” on the loading ramp.',
  ],
};
