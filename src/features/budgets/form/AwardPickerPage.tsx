import { IonButton } from '@ionic/react';
import { useState } from 'react';
import { useQuery } from '#/core/state/useQuery';
import { text } from '#/messages/text';
import { fetchBudgetAwards } from '#/models/awards/operations';
import type { AwardFilterItem } from '#/models/awards/records';
import type { PageProps } from '#/navigation/pages/pageTable';
import { ChoiceRow } from '#/shared/pick/ChoiceRow';
import { ActionBar } from '#/views/frame/ActionBar';
import { AppScaffold } from '#/views/frame/AppScaffold';
import { LoadingPlaceholderList } from '#/views/loading/LoadingPlaceholderList';
import { NoResultView } from '#/views/loading/NoResultView';
import { QueryView } from '#/views/query/QueryView';

export function AwardPickerPage({ selectedAwardList, close }: PageProps<'awardListPage'>) {
  const query = useQuery(fetchBudgetAwards, undefined);
  const [chosen, choose] = useState(selectedAwardList);
  const isChosen = ({ awardId }: AwardFilterItem) =>
    chosen.some((award) => award.awardId === awardId);
  const toggleAward = (award: AwardFilterItem) =>
    choose(
      isChosen(award)
        ? chosen.filter(({ awardId }) => awardId !== award.awardId)
        : [...chosen, award],
    );
  return (
    <AppScaffold
      title={text('award_list')}
      bottomBar={
        <ActionBar>
          <IonButton expand="block" onClick={() => close(chosen)}>
            {text('select_award_cta')}
          </IonButton>
        </ActionBar>
      }
    >
      <QueryView query={query} loading={<LoadingPlaceholderList tile="avatarAndLine" count={8} />}>
        {(awards) => (
          <>
            {awards.length === 0 && <NoResultView list="awards" />}
            {awards.map((award) => (
              <ChoiceRow
                key={award.awardId}
                picture={award.icon}
                name={award.name}
                detail=""
                isChosen={isChosen(award)}
                onChoose={() => toggleAward(award)}
              />
            ))}
          </>
        )}
      </QueryView>
    </AppScaffold>
  );
}
