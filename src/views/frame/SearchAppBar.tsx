import { IonButton } from '@ionic/react';
import { close as closeIcon } from 'ionicons/icons';
import { useEffect, useRef, useState } from 'react';
import type { SearchText } from '#/core/state/useSearchText';
import { text } from '#/messages/text';
import { Icon } from '#/views/art/Icon';
import { BarSearchField } from './BarSearchField';
import { CommonAppBar } from './CommonAppBar';
import { focusWhenOpen } from './focusWhenOpen';

interface SearchBarProps {
  readonly title: string;
  readonly hint: string;
  readonly search: Pick<SearchText, 'inputText' | 'setInputText'>;
}

/** The bar of a page with a list. Its search button replaces the title with a search field. */
export function SearchAppBar({ title, hint, search }: SearchBarProps) {
  const [isOpen, setOpen] = useState(false);
  if (!isOpen) return <CommonAppBar title={title} onSearch={() => setOpen(true)} />;
  return <OpenSearchBar title={title} hint={hint} search={search} onClose={() => setOpen(false)} />;
}

interface OpenSearchBarProps extends SearchBarProps {
  /** Called by the cross if the field is empty. Without it, an empty field has no cross. */
  readonly onClose?: () => void;
  /** Called by the cross if the field contains text. By default, it clears the field. */
  readonly onClear?: () => void;
}

export function OpenSearchBar(props: OpenSearchBarProps) {
  const { title, hint, search, onClose, onClear = () => search.setInputText('') } = props;
  const field = useRef<HTMLInputElement>(null);
  useEffect(() => focusWhenOpen(field.current), []);
  const clear = () => {
    field.current?.focus();
    onClear();
  };
  const onCross = search.inputText ? clear : onClose;
  return (
    <CommonAppBar
      title={title}
      field={<BarSearchField search={search} hint={hint} ref={field} />}
      action={
        onCross && (
          <IonButton aria-label={text(search.inputText ? 'clear' : 'close')} onClick={onCross}>
            <Icon slot="icon-only" icon={closeIcon} />
          </IonButton>
        )
      }
    />
  );
}
