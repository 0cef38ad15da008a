/**
 * Runs the suggestion list under the colleague field, with entries of type `Colleague` that it
 * parses from the JSON in the page. Typing or focusing calls `showMatches`, which filters the
 * entries, draws them with `showOptions` and marks one with `setActive`. A click or Enter leads to
 * `selectOption`, which fills the visible name, the hidden email and the face. The handlers share
 * `options` and `activeIndex`, and row numbers are positions in `options`, so the rows and that
 * array must change together.
 */
export interface Colleague {
  readonly email: string;
  readonly name: string;
  readonly work: string;
  /** Empty if the person has no photo. The field then shows the initials. */
  readonly picture: string;
  readonly initials: string;
  readonly tint: number;
}

/**
 * Suggests colleagues whose names begin with the entered text. If the field is empty, it suggests
 * close colleagues. Runs in the browser, so it can't refer to anything outside this function.
 */
export function pickColleague(): void {
  const findElement = <T extends HTMLElement>(selector: string) =>
    document.querySelector(selector) as T;
  const field = findElement<HTMLInputElement>('#who');
  const selectedEmailField = findElement<HTMLInputElement>('[name=chosen]');
  const list = findElement<HTMLUListElement>('#found');
  const selectedFace = findElement('#face');
  const allColleagues: readonly Colleague[] = JSON.parse(
    findElement('#colleagues').textContent ?? '',
  );
  let options: readonly Colleague[] = [];
  let activeIndex = -1;

  // Makes names comparable without accents, case or hyphens. NFD splits "ë" into "e" and a
  // combining mark, which the next step removes, so "Zoë Smith-Jones" becomes "zoe", "smith" and
  // "jones".
  const wordsOf = (text: string) =>
    text
      .normalize('NFD')
      .replace(/\p{M}/gu, '')
      .toLowerCase()
      .split(/[\s-]+/)
      .filter(Boolean);

  const createElement = <Tag extends keyof HTMLElementTagNameMap>(
    tag: Tag,
    values: Partial<HTMLElementTagNameMap[Tag]>,
  ) => Object.assign(document.createElement(tag), values);
  // Returns a new element on each call, because one element can't be in the list and beside the
  // field at the same time.
  const faceOf = ({ picture, initials, tint }: Colleague) => {
    if (picture) return createElement('img', { className: 'face', src: picture, alt: '' });
    const face = createElement('span', {
      className: 'face',
      textContent: initials,
      ariaHidden: 'true',
    });
    face.dataset.tint = String(tint);
    return face;
  };

  // An index of -1 matches no row, so it clears the marking. The focus stays in the input, and
  // `aria-activedescendant` tells screen readers which row is active.
  const setActive = (index: number) => {
    activeIndex = index;
    for (const [rowIndex, row] of [...list.children].entries()) {
      row.ariaSelected = String(rowIndex === index);
      if (rowIndex === index) row.scrollIntoView({ block: 'nearest' });
    }
    if (index >= 0) field.setAttribute('aria-activedescendant', `found-${index}`);
    else field.removeAttribute('aria-activedescendant');
  };
  const showOptions = (colleagues: readonly Colleague[]) => {
    options = colleagues;
    list.hidden = colleagues.length === 0;
    field.ariaExpanded = String(!list.hidden);
    const rows = colleagues.map((colleague, index) => {
      const row = createElement('li', { id: `found-${index}`, role: 'option' });
      const nameElement = createElement('bdi', { textContent: colleague.name });
      nameElement.append(createElement('small', { textContent: colleague.work }));
      row.append(faceOf(colleague), nameElement);
      row.addEventListener('click', () => selectOption(index));
      return row;
    });
    list.replaceChildren(...rows);
  };
  // With nothing typed, `every` is true for each colleague, so the first six in the order of the
  // JSON appear. Otherwise each typed word must begin some word of the name, in any order: "jo zo"
  // finds "Zoë Jones".
  const showMatches = () => {
    const typedWords = wordsOf(field.value);
    const isMatch = ({ name }: Colleague) => {
      const words = wordsOf(name);
      return typedWords.every((start) => words.some((word) => word.startsWith(start)));
    };
    showOptions(allColleagues.filter(isMatch).slice(0, 6));
    // Must follow `showOptions`, which replaces the rows and sets `options`. The first row is
    // active only after typing, so Enter in an empty field doesn't select someone by accident.
    setActive(typedWords.length > 0 && options.length > 0 ? 0 : -1);
  };
  const selectOption = (index: number) => {
    const colleague = options[index] as Colleague;
    field.value = colleague.name;
    selectedEmailField.value = colleague.email;
    selectedFace.replaceChildren(faceOf(colleague));
    // Removes the error message about the empty field.
    field.dispatchEvent(new Event('change', { bubbles: true }));
    showOptions([]);
  };

  field.addEventListener('focus', () => selectedEmailField.value || showMatches());
  field.addEventListener('input', () => {
    // The email belongs to the name that was selected. Once the text changes it no longer fits, so
    // it is cleared before new matches appear.
    selectedEmailField.value = '';
    selectedFace.replaceChildren();
    showMatches();
  });
  field.addEventListener('blur', () => showOptions([]));
  // Keep the focus in the field when the user clicks the list.
  list.addEventListener('mousedown', (event) => event.preventDefault());
  // The arrow keys wrap around. With six rows, down from 5 gives (5 + 1) % 6 = 0, and up from 0 or
  // -1 gives 6 - 1 = 5. Keys that aren't handled return before `preventDefault`, so Enter with a
  // closed list still submits the form.
  field.addEventListener('keydown', (event) => {
    const { length } = options;
    if (event.key === 'Escape' && length > 0) showOptions([]);
    else if (event.key === 'Enter' && activeIndex >= 0 && length > 0) selectOption(activeIndex);
    else if (event.key === 'ArrowDown' && length === 0) showMatches();
    else if (event.key === 'ArrowDown') setActive((activeIndex + 1) % length);
    else if (event.key === 'ArrowUp' && length > 0)
      setActive((activeIndex > 0 ? activeIndex : length) - 1);
    else return;
    event.preventDefault();
  });
}
