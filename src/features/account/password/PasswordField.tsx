import { checkmark, eyeOffOutline, eyeOutline } from 'ionicons/icons';
import type { ComponentProps } from 'react';
import { text } from '#/messages/text';
import { Icon } from '#/views/art/Icon';
import { LabeledTextField } from '#/views/input/LabeledTextField';
import { IconButton } from '#/views/small/IconButton';
import styles from './PasswordField.module.css';

interface PasswordFieldProps extends ComponentProps<typeof LabeledTextField> {
  readonly isLegible: boolean;
  readonly onEyePressed: () => void;
  /** A tick says that the text repeats another field's. */
  readonly isConfirmed?: boolean;
}

export function PasswordField(props: PasswordFieldProps) {
  const { isLegible, onEyePressed, isConfirmed, ...field } = props;
  return (
    <LabeledTextField
      {...field}
      obscured={!isLegible}
      suffix={
        isConfirmed ? (
          <Icon className={styles.tick} icon={checkmark} />
        ) : (
          <IconButton
            className={styles.eye}
            icon={isLegible ? eyeOutline : eyeOffOutline}
            label={text('view')}
            aria-pressed={isLegible}
            onClick={onEyePressed}
          />
        )
      }
    />
  );
}
