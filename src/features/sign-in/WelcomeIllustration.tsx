import styles from './WelcomeIllustration.module.css';

/** The sizes of the people, from left to right. The one in the middle is the app's logo. */
const personHeights = [
  { size: 1.3, look: styles.sky },
  { size: 1.7, look: styles.sun },
  { size: 2.3, look: styles.own },
  { size: 1.7, look: styles.coral },
  { size: 1.3, look: styles.sky },
];

/** The distance between the hands of a person of size 1, and the position of the left hand. */
const PERSON_WIDTH = 35;
const handPosition = { x: 6.5, y: 16.5 };

/** Places the people side by side, so that their hands meet. Taller people are drawn in front. */
const people = personHeights
  .map(({ size, look }, index) => {
    const widthBefore = personHeights.slice(0, index).reduce((sum, person) => sum + person.size, 0);
    const position = `translate(${14.75 + PERSON_WIDTH * widthBefore - handPosition.x * size} ${120 - handPosition.y * size})`;
    return { size, look, transform: `${position} scale(${size})` };
  })
  .sort((a, b) => a.size - b.size);

export function WelcomeIllustration() {
  return (
    <svg className={styles.picture} viewBox="0 0 320 224" aria-hidden="true">
      <clipPath id="horizon">
        <path d="M0 0h320v110h-6c14 64-56 110-146 110S18 184 6 130H0Z" />
      </clipPath>
      <path
        className={styles.ground}
        d="M6 130C-4 74 50 30 128 26s172 20 186 84-56 110-146 110S18 184 6 130Z"
      />
      <g clipPath="url(#horizon)">
        {people.map(({ look, transform }) => (
          <g key={transform} className={look} transform={transform}>
            <circle cx="24" cy="9" r="6" />
            <path d="M6.5 16.5c4.5 5.5 10.5 8 17.5 8s13-2.5 17.5-8M24 25v60" />
          </g>
        ))}
      </g>
      <g className={styles.thanks}>
        <path
          className={styles.bubble}
          d="M62 14h40a11 11 0 0 1 11 11v18a11 11 0 0 1-11 11H80L67 65V54h-5a11 11 0 0 1-11-11V25a11 11 0 0 1 11-11Z"
        />
        <path
          className={styles.heart}
          d="M82 45c-9-6-13-10-13-15a6.5 6.5 0 0 1 13-2 6.5 6.5 0 0 1 13 2c0 5-4 9-13 15Z"
        />
      </g>
      <path
        className={styles.star}
        d="m240 28 6.2 12.6 13.8 2-10 9.8 2.4 13.8-12.4-6.5-12.4 6.5 2.4-13.8-10-9.8 13.8-2Z"
      />
      <path
        className={styles.spark}
        d="M172 16c1 7 3 9 10 10-7 1-9 3-10 10-1-7-3-9-10-10 7-1 9-3 10-10Z"
      />
      <circle className={styles.drop} cx="296" cy="52" r="5" />
      <circle className={styles.spark} cx="24" cy="52" r="4" />
    </svg>
  );
}
