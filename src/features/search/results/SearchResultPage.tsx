import { text } from '#/messages/text';
import type { PageProps } from '#/navigation/pages/pageTable';
import { AppScaffold } from '#/views/frame/AppScaffold';
import { AllHits } from './AllHits';

export const SearchResultPage = ({ kind, search }: PageProps<'searchResultScreen'>) => (
  <AppScaffold background="canvas" title={text('search_result')}>
    <AllHits kind={kind} search={search} />
  </AppScaffold>
);
