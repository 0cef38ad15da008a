import { useState } from 'react';
import { PUBLIC_SITE } from '#/core/config/environment';
import { run } from '#/core/operations/run';
import { useDraftState } from '#/core/outbox/useDraft';
import { useSubmission } from '#/core/outbox/useSubmission';
import { plainText } from '#/core/rich-text/plainText';
import { useAsyncAction } from '#/core/state/useAsyncAction';
import { useQuery } from '#/core/state/useQuery';
import { joinUrl } from '#/core/urls/url';
import { text } from '#/messages/text';
import { disableLinkedinAuth, fetchLinkedinAuthStatus } from '#/models/account/operations';
import { appNavigator } from '#/navigation/appNavigator';
import type { PageProps } from '#/navigation/pages/pageTable';
import { showMessageAndClose } from '#/navigation/showMessageAndClose';
import { useLeaveGuard } from '#/navigation/useLeaveGuard';
import { AppScaffold } from '#/views/frame/AppScaffold';
import { LabeledTextField } from '#/views/input/LabeledTextField';
import { LoadingButton } from '#/views/input/LoadingButton';
import { NetworkImageView } from '#/views/media/NetworkImageView';
import { QueryView } from '#/views/query/QueryView';
import page from '#/views/theme/page.module.css';
import { linkedinShare } from '../submissions';
import { LinkedinAccount } from './LinkedinAccount';
import styles from './ShareOnLinkedinPage.module.css';

/** The page to which the post on LinkedIn links. */
const { href: landingPage } = joinUrl(new URL(PUBLIC_SITE), '/tavrin/linkedin-shared-post');

export function ShareOnLinkedinPage({ item, close }: PageProps<'shareOnLinkedinScreen'>) {
  const { postId, feedRender } = item;
  const connection = useQuery(fetchLinkedinAuthStatus, undefined);
  const [original] = useState(() => plainText(item.message));
  const [message, setMessage, draft] = useDraftState(`${postId} on LinkedIn`, original);
  const [post, isPosting] = useSubmission(linkedinShare, {
    draft,
    onSuccess: showMessageAndClose(close),
  });
  const disconnect = async () => {
    await run(disableLinkedinAuth);
    close();
  };
  useLeaveGuard(message !== original && !isPosting);
  const [startDisconnecting] = useAsyncAction(disconnect, { showLoading: true });
  const share = () => {
    if (message.trim()) void post({ postId, message, url: landingPage });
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
            <LoadingButton expand="block" isLoading={isPosting} onClick={share}>
              {text('shared_on_linkedin')}
            </LoadingButton>
          </div>
        )}
      </QueryView>
    </AppScaffold>
  );
}
