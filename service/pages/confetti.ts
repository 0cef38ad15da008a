const colours = ['sun', 'coral', 'blue'];

export const confetti = `<span class="confetti" aria-hidden="true">${Array.from(
  { length: 24 },
  (_, place) =>
    `<i style="--place:${(place * 37) % 100}%;--late:${(place * 83) % 600}ms;--turn:${(place * 131) % 360}deg;background:var(--art-${colours[place % colours.length]})"></i>`,
).join('')}</span>`;
