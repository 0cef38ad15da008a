import { IonButton } from '@ionic/react';
import { useState } from 'react';
import type { MessageKey } from '#/messages/messageTable';
import { text } from '#/messages/text';
import type { SearchChoice, SearchFilter } from '#/models/search/routes';
import type { PageProps } from '#/navigation/pages/pageTable';
import { ActionBar } from '#/views/frame/ActionBar';
import { AppScaffold } from '#/views/frame/AppScaffold';
import { noFilter } from '../feedSearch';
import { fixedFilterChoices } from '../fixedFilters';
import { ChoiceList } from './ChoiceList';
import styles from './FilterPage.module.css';
import { FoundChoices } from './FoundChoices';
import type { FilterViews, ViewName } from './filterViews';

type FilterProps = PageProps<'searchFilterScreen'>;

export const MessageFilterPage = (page: FilterProps) => (
  <FilterPage
    {...page}
    views={{
      people: page.search.by === 'tagged' ? 'tagged' : 'posted_by',
      groups: 'groups',
      date: 'posted_date',
    }}
  />
);

export const AttachmentFilterPage = (page: PageProps<'searchFilterAttachmentScreen'>) => (
  <FilterPage
    {...page}
    views={{
      people: page.search.by === 'tagged' ? 'tagged' : 'attached_by',
      groups: 'groups',
      type: 'attachment_type',
      date: 'attached_date',
    }}
  />
);

function FilterPage({
  search,
  close,
  views,
}: Omit<FilterProps, 'variant'> & { views: FilterViews }) {
  const [view, selectView] = useState<ViewName>('people');
  const { people, groups, date, type } = search;
  const [chosen, setChosen] = useState<SearchFilter>({ people, groups, date, type });
  const toggleSelection = (choice: SearchChoice) =>
    setChosen({
      ...chosen,
      [view]: toggleChoice(chosen[view], choice, view in fixedFilterChoices),
    });
  const labels = Object.entries(views) as [ViewName, MessageKey][];

  return (
    <AppScaffold
      title={text('filters')}
      bottomBar={
        <ActionBar>
          <IonButton fill="outline" color="medium" onClick={() => close(noFilter)}>
            {text('reset_all')}
          </IonButton>
          <IonButton onClick={() => close(chosen)}>{text('apply')}</IonButton>
        </ActionBar>
      }
    >
      <div className={styles.page}>
        <div role="tablist" aria-orientation="vertical" className={styles.categories}>
          {labels.map(([name, label]) => (
            <button
              key={name}
              type="button"
              role="tab"
              className={styles.category}
              aria-selected={name === view}
              onClick={() => selectView(name)}
            >
              {text(label)}
              {chosen[name].length > 0 && <span>{chosen[name].length}</span>}
            </button>
          ))}
        </div>
        <div className={styles.choices}>
          {view === 'people' || view === 'groups' ? (
            <FoundChoices
              key={view}
              kind={view}
              selectedChoices={chosen[view]}
              onToggle={toggleSelection}
            />
          ) : (
            <ChoiceList
              choices={fixedFilterChoices[view]}
              selectedChoices={chosen[view]}
              onToggle={toggleSelection}
            />
          )}
        </div>
      </div>
    </AppScaffold>
  );
}

/** Adds or removes a choice. Of the fixed choices, only one can be selected. */
function toggleChoice(
  selectedChoices: readonly SearchChoice[],
  choice: SearchChoice,
  isSingle: boolean,
) {
  const otherChoices = selectedChoices.filter(({ id }) => id !== choice.id);
  if (otherChoices.length < selectedChoices.length) return otherChoices;
  return isSingle ? [choice] : [...selectedChoices, choice];
}
