/** Wishes on a wishboard, by the event that is celebrated. `{1}` stands for the person. */
export const congratulations: Readonly<Record<string, readonly string[]>> = {
  birthday: [
    'Happy birthday, {1}! Cake at three?',
    'Many happy returns! 🎂',
    'Have a wonderful day, {1}. You have earned it.',
    '¡Feliz cumpleaños! 🎉',
    'Alles Gute zum Geburtstag!',
    'Happy birthday! There is something on your desk.',
  ],
  workanniversary: [
    'Congratulations, {1}! I still remember your first day.',
    'Thank you for all you do for us. 👏',
    'What would we do without you, {1}?',
    'Here is to the next ones! 🎉',
    '¡Enhorabuena, {1}!',
  ],
  newjoinee: [
    'Welcome, {1}! Lunch this week?',
    'So good to have you with us. 👋',
    'Welcome aboard! The good coffee is on the second floor.',
    'Bienvenue dans l’équipe !',
  ],
};
