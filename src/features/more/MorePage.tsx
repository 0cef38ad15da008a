/*
 * Builds the "More" page from one query for the company's quick links. `QueryView` takes the query
 * and the placeholder, and passes the loaded list to the function inside it. That function decides
 * between the sections and the empty picture.
 */
import { IonTitle, IonToolbar } from '@ionic/react';
import { run } from '#/core/operations/run';
import { useQuery } from '#/core/state/useQuery';
import { text } from '#/messages/text';
import { fetchQuickLinkList } from '#/models/home/operations';
import { Signpost } from '#/views/art/Signpost';
import { AppScaffold } from '#/views/frame/AppScaffold';
import { usePageTitle } from '#/views/frame/PageContext';
import { EmptyState } from '#/views/loading/EmptyState';
import { LoadingPlaceholderList } from '#/views/loading/LoadingPlaceholderList';
import { QueryView } from '#/views/query/QueryView';
import page from '#/views/theme/page.module.css';
import { BenefitsSection } from './BenefitsSection';
import { FirstQuickLinks } from './FirstQuickLinks';

/**
 * Defined outside the component, so `useQuery` receives the same function at each render.
 */
const fetchQuickLinks = () => run(fetchQuickLinkList, { input: '', page: 0, offset: 0 });

/** The "More" tab: the company's quick links and benefits. */
export function MorePage() {
  usePageTitle(text('more'));
  const links = useQuery(fetchQuickLinks, undefined);
  // The inner `links` is the loaded list and hides the query of the same name. The benefits belong
  // to the branch with links: an empty list shows only the empty state, even if the company has
  // benefits.
  return (
    <AppScaffold
      background="canvas"
      topBar={
        <IonToolbar>
          <IonTitle>
            <h1>{text('more')}</h1>
          </IonTitle>
        </IonToolbar>
      }
    >
      <QueryView
        query={links}
        loading={<LoadingPlaceholderList tile="avatarAndTwoThinBars" count={5} />}
      >
        {(links) =>
          links.length > 0 ? (
            <div className={page.parts}>
              <FirstQuickLinks links={links} />
              <BenefitsSection />
            </div>
          ) : (
            <EmptyState picture={<Signpost />} message={text('no_quick_links_found')} />
          )
        }
      </QueryView>
    </AppScaffold>
  );
}
