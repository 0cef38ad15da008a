import { useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { VideoPlayerType } from '#/models/enumerations';
import { followFrame } from '#/platform/followFrame';
import { Spinner } from '#/views/loading/Spinner';
import styles from './VideoPlayerView.module.css';
import { playedVideo } from './videoSource';

interface VideoPlayerViewProps {
  readonly address: string;
  /** The video can't be played; the view stays as an empty box. */
  readonly onFailure: () => void;
}

/** Plays one video as soon as it can. Another video needs another view, by its `key`. */
export function VideoPlayerView({ address, onFailure }: VideoPlayerViewProps) {
  const [state, setState] = useState<'loading' | 'ready' | 'failed'>('loading');
  const { player, source } = playedVideo(address);
  const fail = () => {
    setState('failed');
    onFailure();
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
  );
}
