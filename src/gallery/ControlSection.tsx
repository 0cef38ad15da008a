/*
 * Shows buttons, choices and input fields in their various states. The two kinds of input field
 * take their value from outside, so small wrappers hold it in state; otherwise typing or choosing
 * would change nothing. The wrappers pass their other props on, and each sample states only what
 * is special about it.
 */
import { IonButton, IonCheckbox, IonRadio, IonRadioGroup, IonToggle } from '@ionic/react';
import { calendarOutline } from 'ionicons/icons';
import { useState } from 'react';
import { text } from '#/messages/text';
import { Icon } from '#/views/art/Icon';
import { LabeledTextField } from '#/views/input/LabeledTextField';
import { SelectField } from '#/views/input/SelectField';
import { PageLoadingIndicator } from '#/views/list/listStates';
import { GallerySection } from './GallerySection';
import styles from './GallerySection.module.css';

/**
 * Serves as a label, an option and a text, to show what overlong content does to the layout.
 */
const LONG =
  'Wolfeschlegelsteinhausenbergerdorff, Chief Officer of Extraordinarily Long Designations and Names';

/**
 * `value` and `onChange` follow the spread props, so the state of the wrapper wins over a value
 * that the sample passes.
 */
function Field(props: Partial<Parameters<typeof LabeledTextField>[0]>) {
  // The prop is only the initial value. Later renders ignore it and keep what has been typed.
  const [value, setValue] = useState(props.value ?? '');
  return (
    <div className={styles.wide}>
      <LabeledTextField {...props} value={value} onChange={setValue} />
    </div>
  );
}

function Choice(props: Partial<Parameters<typeof SelectField>[0]>) {
  // Matches neither key of the options, so the field starts without a choice and shows its hint.
  const [value, setValue] = useState('');
  // A short and an overlong option, to compare them in the same list.
  const options = new Map([
    ['1', 'Lisbon'],
    ['2', LONG],
  ]);
  // A sample can override the label and the hint, which come before its props, but not the
  // options, the value or the handler, which come after them.
  return (
    <div className={styles.wide}>
      <SelectField
        label={text('select_location')}
        hint={text('all_location')}
        {...props}
        {...{ options, value }}
        onChange={setValue}
      />
    </div>
  );
}

export function ControlSection() {
  // The toggle, the checkbox and the radio group have fixed initial values, and nothing here reads
  // what the user changes. In the field for points, `maxLength` limits the characters and not the
  // amount: 1000 fits into 4 characters, but so does 9999. The limit in the helper text is only
  // text.
  return (
    <>
      <GallerySection name="Buttons">
        <IonButton>{text('publish')}</IonButton>
        <IonButton fill="outline">{text('cancel')}</IonButton>
        <IonButton fill="clear">{text('close')}</IonButton>
        <IonButton color="danger">{text('delete')}</IonButton>
        <IonButton disabled>{text('publish')}</IonButton>
        <IonButton size="small">{text('view_all')}</IonButton>
        <IonButton expand="block" className={styles.wide}>
          {text('try_again')}
        </IonButton>
      </GallerySection>
      <GallerySection name="Choices">
        <IonToggle checked>Toggle</IonToggle>
        <IonCheckbox checked>Checkbox</IonCheckbox>
        <IonRadioGroup value="one">
          <IonRadio value="one">One</IonRadio> <IonRadio value="two">Two</IonRadio>
        </IonRadioGroup>
        <PageLoadingIndicator />
      </GallerySection>
      <GallerySection name="SelectField">
        <Choice />
        <Choice disabled />
      </GallerySection>
      <GallerySection name="LabeledTextField">
        <Field label={text('email')} hint="ann@example.com" keyboard="email" />
        <Field
          label="How many points do you want to send?"
          hint={text('eg_100')}
          helperText="You can give at most 1,000 points"
          keyboard="wholeNumber"
          maxLength={4}
          showCounter
        />
        <Field hint="Paste URL here.." errorText="Not a valid url" value="nowhere" keyboard="url" />
        <Field label={text('password')} value="secret" isPassword />
        <Field
          label="Date"
          value="12 May, 2025"
          readOnly
          suffix={<Icon icon={calendarOutline} />}
        />
        <Field label={LONG} value={`${LONG} ${LONG} ${LONG}`} keyboard="multiline" />
      </GallerySection>
    </>
  );
}
