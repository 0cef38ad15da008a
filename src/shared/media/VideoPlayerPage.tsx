import { useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { text } from '#/messages/text';
import { VideoPlayerType } from '#/models/enumerations';
import { showRefusal } from '#/navigation/failureDisplay';
import type { PageProps } from '#/navigation/pages/pageTable';
import { followFrame } from '#/platform/followFrame';
import { Spinner } from '#/views/loading/Spinner';
import { DarkStage } from '#/views/media/DarkStage';
import { playedVideo } from '#/views/media/videoSource';
import styles from './VideoPlayerPage.module.css';

/** A film, as large as the screen. It plays as soon as it can; one that can't leaves an empty box. */
export function VideoPlayerPage({ videoUrl, close }: PageProps<'videoPlayerPage'>) {
  const [state, setState] = useState<'loading' | 'ready' | 'failed'>('loading');
  const { player, source } = playedVideo(videoUrl);
  const fail = () => {
    setState('failed');
    showRefusal();
  };
  const frame = useRef<HTMLIFrameElement>(null);
  const onLost = useEffectEvent(fail);
  useLayoutEffect(() => {
    if (!frame.current) return;
    return followFrame(frame.current, {
      address: source,
      onLoaded: () => setState('ready'),
      onLost: () => onLost(),
    });
  }, [source]);
  return (
    <DarkStage title={text('video')} onClose={close}>
      <div className={styles[state]}>
        {state === 'loading' && <Spinner className={styles.spinner} />}
        {state !== 'failed' && player === VideoPlayerType.other && (
          // biome-ignore lint/a11y/useMediaCaption: people's own videos come without captions
          <video
            src={source}
            controls
            autoPlay
            playsInline
            onCanPlay={() => setState('ready')}
            onError={fail}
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
    </DarkStage>
  );
}
