import { useState } from 'react';
import { joinAddress } from '#/core/addresses/address';
import { useChange } from '#/core/changes/useChange';
import { useDraftState } from '#/core/changes/useDraft';
import { PUBLIC_SITE } from '#/core/config/environment';
import { run } from '#/core/operations/run';
import { plainText } from '#/core/rich-text/plainText';
import { useQuery } from '#/core/state/useQuery';
import { useWork } from '#/core/state/useWork';
import { text } from '#/messages/text';
import { disableLinkedinAuth, fetchLinkedinAuthStatus } from '#/models/account/operations';
import { appNavigator } from '#/navigation/appNavigator';
import type { PageProps } from '#/navigation/pages/pageTable';
import { tellAndClose } from '#/navigation/tellAndClose';
import { useLeaveQuestion } from '#/navigation/useLeaveQuestion';
import { AppScaffold } from '#/views/frame/AppScaffold';
import { LabeledTextField } from '#/views/input/LabeledTextField';
import { WorkButton } from '#/views/input/WorkButton';
import { NetworkImageView } from '#/views/media/NetworkImageView';
import { QueryView } from '#/views/query/QueryView';
import page from '#/views/theme/page.module.css';
import { sharingOnLinkedin } from '../changes';
import { LinkedinAccount } from './LinkedinAccount';
import styles from './ShareOnLinkedinPage.module.css';

/** Where those land who follow the shared post. */
const { href: landingPage } = joinAddress(new URL(PUBLIC_SITE), '/tavrin/linkedin-shared-post');

/** Posts what a post says on the user's own page on LinkedIn, in words that they may change first. */
export function ShareOnLinkedinPage({ item, close }: PageProps<'shareOnLinkedinScreen'>) {
  const { postId, feedRender } = item;
  const connection = useQuery(fetchLinkedinAuthStatus, undefined);
  const [original] = useState(() => plainText(item.message));
  const [message, setMessage, draft] = useDraftState(`${postId} on LinkedIn`, original);
  const [post, isPosting] = useChange(sharingOnLinkedin, { draft, done: tellAndClose(close) });
  const disconnect = async () => {
    await run(disableLinkedinAuth);
    close();
  };
  useLeaveQuestion(message !== original && !isPosting);
  const [startDisconnecting] = useWork(disconnect, { showLoading: true });
  const share = () => {
    if (message.trim()) void post({ postId, message, address: landingPage });
    else appNavigator().showToast(text('please_enter_message'));
  };
  const { value } = connection;
  return (
    <AppScaffold
      title={text('shared_on_linkedin')}
      bottomBar={
        value && <LinkedinAccount account={value.authData} onLogout={() => startDisconnecting()} />
      }
    >
      <QueryView query={connection}>
        {() => (
          <div className={page.parts}>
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
            <WorkButton expand="block" isRunning={isPosting} onClick={share}>
              {text('shared_on_linkedin')}
            </WorkButton>
          </div>
        )}
      </QueryView>
    </AppScaffold>
  );
}
