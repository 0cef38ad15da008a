import { chevronForward, closeCircle } from 'ionicons/icons';
import { useId } from 'react';
import { type Control, useController } from 'react-hook-form';
import { text } from '#/messages/text';
import { AppRouteInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
import { Icon } from '#/views/art/Icon';
import { IconButton } from '#/views/small/IconButton';
import { AwardChip } from '../AwardChip';
import styles from './AwardsField.module.css';
import { awardOf, type BudgetEntries } from './budgetForm';

/** What a budget may be spent on. */
export function AwardsField({ control }: { readonly control: Control<BudgetEntries> }) {
  const { field, fieldState } = useController({
    control,
    name: 'awards',
    rules: { validate: (awards) => awards.length > 0 || text('error_select_award') },
  });
  const id = useId();
  const { value: awards, onChange } = field;
  const choose = async () => {
    const page = AppRouteInfo.awardListPage({ selectedAwardList: awards });
    const chosen = await appNavigator().push(page);
    if (chosen) onChange(chosen.map(awardOf));
  };
  const { error } = fieldState;
  return (
    <fieldset className={styles.field} aria-describedby={`${id}-note`}>
      <legend className={styles.label}>{text('select_award_for_the_budget')}</legend>
      <div className={error ? styles.invalidBox : styles.box}>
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
        <button ref={field.ref} type="button" className={styles.choose} onClick={choose}>
          {text('select_award_hint')}
          <Icon icon={chevronForward} flipRtl />
        </button>
      </div>
      <p id={`${id}-note`} className={error ? styles.error : styles.note} role={error && 'alert'}>
        {error?.message ?? text('selected_award_desc')}
      </p>
    </fieldset>
  );
}
