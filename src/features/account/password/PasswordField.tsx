import { checkmark, eyeOffOutline, eyeOutline } from 'ionicons/icons';
import type { ComponentProps } from 'react';
import { text } from '#/messages/text';
import { Icon } from '#/views/art/Icon';
import { LabeledTextField } from '#/views/input/LabeledTextField';
import { IconButton } from '#/views/small/IconButton';
import styles from './PasswordField.module.css';

interface PasswordFieldProps extends ComponentProps<typeof LabeledTextField> {
  readonly isTextVisible: boolean;
  readonly onEyePressed: () => void;
  /** Shows a check mark if the text matches that of another field. */
  readonly matchesOther?: boolean;
}

export function PasswordField(props: PasswordFieldProps) {
  const { isTextVisible, onEyePressed, matchesOther, ...field } = props;
  return (
    <LabeledTextField
      {...field}
      isPassword={!isTextVisible}
      suffix={
        matchesOther ? (
          <Icon className={styles.tick} icon={checkmark} />
        ) : (
          <IconButton
            className={styles.eye}
            icon={isTextVisible ? eyeOutline : eyeOffOutline}
            label={text('view')}
            aria-pressed={isTextVisible}
            onClick={onEyePressed}
          />
        )
      }
    />
  );
}
