/*
 * Plays a video in a `<video>` element if its type is `VideoPlayerType.other`, and in an iframe
 * otherwise. A single state drives the view: the spinner is visible while it is 'loading', and
 * 'failed' removes the player. The state is also the key of the CSS class, so the style sheet has
 * to use the same names.
 */
import { useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { text } from '#/messages/text';
import { VideoPlayerType } from '#/models/enumerations';
import { showRejection } from '#/navigation/failureDisplay';
import type { PageProps } from '#/navigation/pages/pageTable';
import { watchFrame } from '#/platform/watchFrame';
import { Spinner } from '#/views/loading/Spinner';
import { Lightbox } from '#/views/media/Lightbox';
import { parseVideoUrl } from '#/views/media/videoSource';
import styles from './VideoPlayerPage.module.css';

export function VideoPlayerPage({ videoUrl, close }: PageProps<'videoPlayerPage'>) {
  const [state, setState] = useState<'loading' | 'ready' | 'failed'>('loading');
  const { player, source } = parseVideoUrl(videoUrl);
  const showFailure = () => {
    setState('failed');
    showRejection();
  };
  const frame = useRef<HTMLIFrameElement>(null);
  // `showFailure` is a new function in each render. As a dependency of the effect, it would
  // restart the watch each time; the effect event calls the latest one without being a dependency.
  const onLost = useEffectEvent(showFailure);
  useLayoutEffect(() => {
    // Without an iframe, there is nothing to watch: the `<video>` element reports through its own
    // events.
    if (!frame.current) return;
    return watchFrame(frame.current, {
      url: source,
      onLoaded: () => setState('ready'),
      onUnreachable: () => onLost(),
    });
  }, [source]);
  return (
    <Lightbox title={text('video')} onClose={close}>
      <div className={styles[state]}>
        {state === 'loading' && <Spinner className={styles.spinner} />}
        {state !== 'failed' && player === VideoPlayerType.other && (
          // biome-ignore lint/a11y/useMediaCaption: videos from users have no captions
          <video
            src={source}
            controls
            autoPlay
            playsInline
            onCanPlay={() => setState('ready')}
            onError={showFailure}
          />
        )}
        {state !== 'failed' && player !== VideoPlayerType.other && (
          <iframe
            ref={frame}
            title={player.name}
            src={source}
            allow="autoplay; encrypted-media; fullscreen; picture-in-picture"
            referrerPolicy="strict-origin-when-cross-origin"
            sandbox="allow-scripts allow-same-origin allow-presentation allow-popups allow-popups-to-escape-sandbox"
          />
        )}
      </div>
    </Lightbox>
  );
}
