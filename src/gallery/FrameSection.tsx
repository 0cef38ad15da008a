/*
 * Shows the parts that frame a page: bars, a floating button and section headings. A complete page
 * scaffold is nested within the gallery's own one, so that the parts can be seen working together.
 * Apart from the search text and the simulated refresh, the samples don't react to anything.
 */
import { IonButton, IonFabButton } from '@ionic/react';
import { add } from 'ionicons/icons';
import { useSearchText } from '#/core/state/useSearchText';
import { text } from '#/messages/text';
import { Icon } from '#/views/art/Icon';
import { ActionBar } from '#/views/frame/ActionBar';
import { AppScaffold } from '#/views/frame/AppScaffold';
import { BarButton } from '#/views/frame/BarButton';
import { CommonAppBar } from '#/views/frame/CommonAppBar';
import { SearchAppBar } from '#/views/frame/SearchAppBar';
import { GroupPicture } from '#/views/media/GroupPicture';
import { SectionHeading } from '#/views/small/SectionHeading';
import { GallerySection } from './GallerySection';
import styles from './GallerySection.module.css';

/**
 * For samples that take a callback but have nothing to do when it is called.
 */
const doNothing = () => {};

export function FrameSection() {
  // Belongs to the sample of the search bar. The text can be edited, but nothing is filtered by
  // it.
  const search = useSearchText();
  // Ionic's `ion-page` class makes an element fill its container, so the nested page needs the box
  // around it to limit its size. The long title shows how the bar copes with little room beside
  // the avatar and the buttons. `onRefresh` resolves after 1000 ms, which keeps the refresh
  // visible for about a second.
  return (
    <>
      <GallerySection name="SearchAppBar">
        <div className={styles.wide}>
          <SearchAppBar title={text('groups')} hint={text('search_group')} search={search} />
        </div>
      </GallerySection>
      <GallerySection name="AppScaffold, CommonAppBar, BarButton, ActionBar, SectionHeading">
        <div className={styles.phone}>
          <div className="ion-page">
            <AppScaffold
              background="canvas"
              topBar={
                <CommonAppBar
                  title="Guild of designers, illustrators and everybody who likes to draw"
                  avatar={<GroupPicture groupIcon="" />}
                  onSearch={doNothing}
                  onMore={doNothing}
                  action={<BarButton>{text('next')}</BarButton>}
                />
              }
              bottomBar={
                <ActionBar>
                  <IonButton expand="block">{text('publish')}</IonButton>
                </ActionBar>
              }
              floatingButton={
                <IonFabButton aria-label={text('add')}>
                  <Icon icon={add} />
                </IonFabButton>
              }
              onRefresh={() => new Promise((resolve) => setTimeout(resolve, 1000))}
            >
              <div className={styles.inset}>
                <SectionHeading title={text('awards')} onSeeAll={doNothing} />
                <SectionHeading title={text('core_values')} />
              </div>
            </AppScaffold>
          </div>
        </div>
      </GallerySection>
    </>
  );
}
