import { IonButton } from '@ionic/react';
import { useEffect, useState } from 'react';
import { plainText } from '#/core/rich-text/plainText';
import { useAnnouncement } from '#/core/state/useAnnouncement';
import { useBloc } from '#/core/state/useBloc';
import { useOwnedBloc } from '#/core/state/useOwnedBloc';
import { text } from '#/messages/text';
import type { PostDetailsEntity } from '#/models/feed/records';
import { appNavigator } from '#/navigation/appNavigator';
import { AppScaffold } from '#/views/frame/AppScaffold';
import { CommonAppBar } from '#/views/frame/CommonAppBar';
import { LabeledTextField } from '#/views/input/LabeledTextField';
import { FirstPageError, PageLoadingIndicator } from '#/views/list/states';
import { NetworkImageView } from '#/views/media/NetworkImageView';
import { LinkedinAccount } from './LinkedinAccount';
import {
  FeedPostLinkedinShareMessage,
  LinkedinAccountChecked,
  LinkedinBloc,
  LinkedinDisconnected,
  SharedOnLinkedin,
} from './linkedinBloc';
import styles from './ShareOnLinkedinPage.module.css';

interface ShareOnLinkedinPageProps {
  readonly item: PostDetailsEntity;
  readonly close: () => void;
}

/** Posts what a post says on the user's own page on LinkedIn, in words that they may change first. */
export function ShareOnLinkedinPage({ item, close }: ShareOnLinkedinPageProps) {
  const { postId: feedId, feedRender } = item;
  const bloc = useOwnedBloc(() => new LinkedinBloc());
  const { isLoading, loadFailure, linkedinAuth } = useBloc(bloc, (state) => state);
  const [message, setMessage] = useState(() => plainText(item.message));

  const check = () => void bloc.add(new LinkedinAccountChecked());
  useEffect(check, [bloc]);
  useAnnouncement(bloc, LinkedinDisconnected, close);
  useAnnouncement(bloc, SharedOnLinkedin, () => {
    close();
    appNavigator().showToast(text('post_share_on_linkedin'));
  });

  const share = () => {
    if (!message.trim()) return appNavigator().showToast(text('please_enter_message'));
    void bloc.add(new FeedPostLinkedinShareMessage({ feedId, userMessage: message }));
  };
  const isReady = !isLoading && !loadFailure;
  return (
    <AppScaffold
      topBar={<CommonAppBar title={text('shared_on_linkedin')} />}
      bottomBar={isReady && <LinkedinAccount bloc={bloc} account={linkedinAuth.authData} />}
    >
      {isLoading && <PageLoadingIndicator />}
      {loadFailure && <FirstPageError failure={loadFailure} onRetry={check} />}
      {isReady && (
        <div className={styles.page}>
          <p className={styles.explanation}>{text('edit_linked_message')}</p>
          <LabeledTextField
            keyboard="multiline"
            label={text('post_content')}
            hint={text('write_post')}
            maxLength={1000}
            value={message}
            onChange={setMessage}
          />
          {feedRender && (
            <NetworkImageView source={feedRender} fit="contain" className={styles.picture} />
          )}
          <IonButton expand="block" onClick={share}>
            {text('shared_on_linkedin')}
          </IonButton>
        </div>
      )}
    </AppScaffold>
  );
}
