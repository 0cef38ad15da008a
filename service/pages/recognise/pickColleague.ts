/**
 * Connects the text input, the hidden email input and the list of suggestions in the browser. The
 * `Colleague` entries are parsed once, and `offer` then picks from them on focus, on input and on
 * the down arrow. It calls `show` to build the rows and `mark` to highlight one, while `choose`
 * copies the selected entry into the form and closes the list. `options` and `active` hold the
 * current state for the mouse and keyboard handlers.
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
  const find = <T extends HTMLElement>(selector: string) => document.querySelector(selector) as T;
  const field = find<HTMLInputElement>('#who');
  const selectedEmailField = find<HTMLInputElement>('[name=chosen]');
  const list = find<HTMLUListElement>('#found');
  const chosenFace = find('#face');
  // The JSON's order is kept throughout, so whoever writes it decides who appears first among the
  // matches.
  const everybody: readonly Colleague[] = JSON.parse(find('#colleagues').textContent ?? '');
  let options: readonly Colleague[] = [];
  let active = -1;

  // Splits at spaces and hyphens, and `filter(Boolean)` drops the empty parts. Without it, a
  // trailing space would add an empty word. "Anne-Marie " gives "anne" and "marie".
  const wordsOf = (text: string) =>
    text
      .normalize('NFD')
      .replace(/\p{M}/gu, '')
      .toLowerCase()
      .split(/[\s-]+/)
      .filter(Boolean);

  const make = <Tag extends keyof HTMLElementTagNameMap>(
    tag: Tag,
    values: Partial<HTMLElementTagNameMap[Tag]>,
  ) => Object.assign(document.createElement(tag), values);
  const faceOf = ({ picture, initials, tint }: Colleague) => {
    if (picture) return make('img', { className: 'face', src: picture, alt: '' });
    const face = make('span', { className: 'face', textContent: initials, ariaHidden: 'true' });
    face.dataset.tint = String(tint);
    return face;
  };

  // Sets `aria-selected` on all rows, so the earlier row loses its highlight. `block: 'nearest'`
  // scrolls only if the row isn't fully visible.
  const mark = (index: number) => {
    active = index;
    for (const [place, row] of [...list.children].entries()) {
      row.ariaSelected = String(place === index);
      if (place === index) row.scrollIntoView({ block: 'nearest' });
    }
    if (index >= 0) field.setAttribute('aria-activedescendant', `found-${index}`);
    else field.removeAttribute('aria-activedescendant');
  };
  // The one place that changes `options`, together with the rows. An empty array closes the list
  // and marks the field as collapsed. It leaves `active` unchanged, so callers that open the list
  // call `mark` afterwards.
  const show = (colleagues: readonly Colleague[]) => {
    options = colleagues;
    list.hidden = colleagues.length === 0;
    field.ariaExpanded = String(!list.hidden);
    const rows = colleagues.map((colleague, index) => {
      const row = make('li', { id: `found-${index}`, role: 'option' });
      const about = make('bdi', { textContent: colleague.name });
      about.append(make('small', { textContent: colleague.work }));
      row.append(faceOf(colleague), about);
      // The index stays valid because a new set of `options` also replaces these rows and their
      // listeners.
      row.addEventListener('click', () => choose(index));
      return row;
    });
    list.replaceChildren(...rows);
  };
  const offer = () => {
    const typed = wordsOf(field.value);
    const isMatch = ({ name }: Colleague) => {
      const words = wordsOf(name);
      return typed.every((start) => words.some((word) => word.startsWith(start)));
    };
    // The limit applies after filtering, so a match far down in the data can still appear.
    show(everybody.filter(isMatch).slice(0, 6));
    mark(typed.length > 0 && options.length > 0 ? 0 : -1);
  };
  // Setting `value` from a script fires no `input` event, so the listener that clears the email
  // doesn't run. That is why the `change` event is dispatched by hand.
  const choose = (index: number) => {
    const colleague = options[index] as Colleague;
    field.value = colleague.name;
    selectedEmailField.value = colleague.email;
    chosenFace.replaceChildren(faceOf(colleague));
    // Removes the error message about the empty field.
    field.dispatchEvent(new Event('change', { bubbles: true }));
    show([]);
  };

  // A field that already has a selected colleague doesn't open the list on focus. This includes an
  // email that the server put back into the form.
  field.addEventListener('focus', () => selectedEmailField.value || offer());
  field.addEventListener('input', () => {
    selectedEmailField.value = '';
    chosenFace.replaceChildren();
    offer();
  });
  // The list closes when the focus leaves. A click on a row would also cause this before the row
  // gets its `click`, so the `mousedown` listener keeps the focus here.
  field.addEventListener('blur', () => show([]));
  // Keep the focus in the field when the user clicks the list.
  list.addEventListener('mousedown', (event) => event.preventDefault());
  // The length is checked as well as `active`, because closing the list keeps the old `active`.
  // With `active` at 2 and no options, Enter falls through to the browser and the down arrow opens
  // the list again.
  field.addEventListener('keydown', (event) => {
    const { length } = options;
    if (event.key === 'Escape' && length > 0) show([]);
    else if (event.key === 'Enter' && active >= 0 && length > 0) choose(active);
    else if (event.key === 'ArrowDown' && length === 0) offer();
    else if (event.key === 'ArrowDown') mark((active + 1) % length);
    else if (event.key === 'ArrowUp' && length > 0) mark((active > 0 ? active : length) - 1);
    else return;
    event.preventDefault();
  });
}
