const colours = ['sun', 'coral', 'blue'];

export const confetti = `<span class="confetti" aria-hidden="true">${Array.from(
  { length: 24 },
  (_, index) =>
    `<i style="--place:${(index * 37) % 100}%;--late:${(index * 83) % 600}ms;--turn:${(index * 131) % 360}deg;background:var(--art-${colours[index % colours.length]})"></i>`,
).join('')}</span>`;
