import { IonButton } from '@ionic/react';
import { type SubmitEvent, useState } from 'react';
import type { Observable } from '#/core/observable';
import { useObservable } from '#/core/state/useObservable';
import { text } from '#/messages/text';
import type { CloseFunction } from '#/navigation/pages/pageTable';
import styles from './ChangePasswordSheet.module.css';
import { PasswordField } from './PasswordField';
import {
  type PasswordChange,
  type PasswordForm,
  type PasswordName,
  passwordNames,
  validatePassword,
} from './passwordForm';
import { StrengthMeter } from './StrengthMeter';

interface ChangePasswordSheetProps {
  readonly form: Observable<PasswordForm>;
  readonly close: CloseFunction<PasswordChange>;
}

/** Closes with the entered passwords if all are valid. */
export function ChangePasswordSheet({ form, close }: ChangePasswordSheetProps) {
  const { passwords, legible } = useObservable(form, (current) => current);
  /**
   * The names of the fields that show their errors: those that the user has edited, or all after an
   * attempt to save.
   */
  const [validatedFields, setValidatedFields] = useState<readonly PasswordName[]>([]);

  const field = (name: PasswordName) => {
    const problem = validatedFields.includes(name) ? validatePassword(name, passwords) : undefined;
    return {
      value: passwords[name],
      isTextVisible: legible.includes(name),
      errorText: problem && text(problem),
      onChange(typed: string) {
        form.set(form.value.copyWith({ passwords: passwords.copyWith({ [name]: typed }) }));
        setValidatedFields([...validatedFields, name]);
      },
      onEyePressed() {
        const otherNames = legible.filter((other) => other !== name);
        const isHidden = otherNames.length === legible.length;
        form.set(form.value.copyWith({ legible: isHidden ? [...otherNames, name] : otherNames }));
      },
    };
  };

  const save = (event: SubmitEvent<HTMLFormElement>) => {
    event.preventDefault();
    setValidatedFields(passwordNames);
    const firstInvalid = passwordNames.findIndex((name) => validatePassword(name, passwords));
    if (firstInvalid < 0) close(passwords);
    else event.currentTarget.querySelectorAll('input')[firstInvalid]?.focus();
  };

  return (
    <form className={styles.form} onSubmit={save}>
      <PasswordField
        label={text('old_password')}
        hint={text('enter_old_password')}
        autoComplete="current-password"
        {...field('old_pwd')}
      />
      <div>
        <PasswordField
          label={text('new_password')}
          hint={text('enter_new_password')}
          autoComplete="new-password"
          {...field('new_pwd')}
        />
        <StrengthMeter password={passwords.new_pwd} />
      </div>
      <PasswordField
        label={text('confirm_password')}
        hint={text('enter_confirm_password')}
        autoComplete="new-password"
        matchesOther={passwords.new_pwd !== '' && passwords.confirmed_pwd === passwords.new_pwd}
        {...field('confirmed_pwd')}
      />
      <IonButton expand="block" fill="outline" onClick={() => close()}>
        {text('cancel')}
      </IonButton>
      <IonButton type="submit" expand="block">
        {text('save_password')}
      </IonButton>
    </form>
  );
}
