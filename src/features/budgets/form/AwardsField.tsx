/*
 * Shows the awards chosen for a budget as removable chips, above a button that opens the page for
 * choosing them. The component holds no selection of its own: the chips are drawn from the form's
 * `awards` value, and both removing a chip and choosing again go back through `onChange`. The
 * button carries `field.ref`, so the form can focus it when validation fails.
 */
import { chevronForward, closeCircle } from 'ionicons/icons';
import { useId } from 'react';
import { type Control, useController } from 'react-hook-form';
import { text } from '#/messages/text';
import { AppRouteInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
import { Icon } from '#/views/art/Icon';
import box from '#/views/input/LabeledTextField.module.css';
import { IconButton } from '#/views/small/IconButton';
import { AwardChip } from '../AwardChip';
import styles from './AwardsField.module.css';
import { type BudgetFormValues, toSelectedAward } from './budgetForm';

export function AwardsField({ control }: { readonly control: Control<BudgetFormValues> }) {
  // The rule gives `true` for one award or more. For none, it gives a message, which replaces the
  // description below the box.
  const { field, fieldState } = useController({
    control,
    name: 'awards',
    rules: { validate: (awards) => awards.length > 0 || text('error_select_award') },
  });
  // Links the button to the label (`id`) and to the note or error (`id` plus `-note`), since its
  // own text is just a hint.
  const id = useId();
  const { value: awards, onChange } = field;
  const chooseAwards = async () => {
    const page = AppRouteInfo.awardListPage({ selectedAwardList: awards });
    const selectedAwards = await appNavigator().push(page);
    // A missing result leaves the selection alone, but an empty array is truthy and clears it. The
    // result replaces the old selection instead of adding to it.
    if (selectedAwards) onChange(selectedAwards.map(toSelectedAward));
  };
  const { error } = fieldState;
  return (
    <div className={box.field}>
      <span id={id} className={box.label}>
        {text('select_award_for_the_budget')}
      </span>
      <div className={error ? box.invalidBox : box.box}>
        <div className={styles.inside}>
          {awards.length > 0 && (
            <ul className={styles.awards}>
              {awards.map((award) => (
                <li key={award.awardId}>
                  <AwardChip award={award}>
                    <IconButton
                      className={styles.remove}
                      icon={closeCircle}
                      label={`${text('delete')}: ${award.name}`}
                      onClick={() => onChange(awards.filter((other) => other !== award))}
                    />
                  </AwardChip>
                </li>
              ))}
            </ul>
          )}
          <button
            ref={field.ref}
            type="button"
            className={styles.choose}
            aria-describedby={`${id} ${id}-note`}
            onClick={chooseAwards}
          >
            {text('select_award_hint')}
            <Icon icon={chevronForward} flipRtl />
          </button>
        </div>
      </div>
      <p id={`${id}-note`} className={box.below} role={error && 'alert'}>
        <span className={error && box.error}>{error?.message ?? text('selected_award_desc')}</span>
      </p>
    </div>
  );
}
