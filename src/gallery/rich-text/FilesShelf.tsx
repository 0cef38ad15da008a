/*
 * Shows the attachment controls together with a small navigator that keeps sheets and pages inside
 * the shelf. Opening something stores its content in state and returns a promise; `close` removes
 * the content and resolves that promise with the result. Nothing of `Files` below its `use` call
 * runs until the demo session is ready.
 */
import { IonModal } from '@ionic/react';
import { type ReactNode, Suspense, use, useRef, useState } from 'react';
import { useOwnedBloc } from '#/core/state/useOwnedBloc';
import { Attachment } from '#/models/feed/records';
import type { AppPopupInfo, AppRouteInfo } from '#/models/navigation';
import type { ComposeNavigator } from '#/shared/compose/composeNavigator';
import { AttachmentButtons } from '#/shared/compose/files/AttachmentButtons';
import { AttachmentStrip } from '#/shared/compose/files/AttachmentStrip';
import { AttachmentsBloc } from '#/shared/compose/files/attachmentsBloc';
import { UploadedImagesPage } from '#/shared/compose/files/UploadedImagesPage';
import { BottomSheet } from '#/views/popup/BottomSheet';
import { openDemoSession } from '../media/demoSession';
import { Shelf } from '../Shelf';
import styles from '../Shelf.module.css';

/**
 * Created once at module level, because `use` needs the same promise on every render. One made
 * while rendering would suspend again and again.
 */
const session = openDemoSession();

/**
 * The boundary has to be above the component that suspends, which is why `Files` is separate.
 */
export function FilesShelf() {
  return (
    <Suspense>
      <Files />
    </Suspense>
  );
}

function Files() {
  use(session);
  const [sheet, setSheet] = useState<ReactNode>();
  const [page, setPage] = useState<ReactNode>();
  const [notice, setNotice] = useState('');
  // Holds the resolver of the latest opened sheet or page. It is a ref, since changing it needs no
  // new render.
  const answer = useRef<(result: unknown) => void>(undefined);
  // May run twice for one page: `pop` clears it, and the modal then reports its dismissal. The
  // second call doesn't matter, as a settled promise ignores further results. The modal calls it
  // without arguments, so that its event isn't taken for a result.
  const close = (result?: unknown) => {
    setSheet(undefined);
    setPage(undefined);
    answer.current?.(result);
  };
  // Created once and kept, which works because its methods use just state setters and a ref.
  // `push` can mention `navigator` itself, since it runs after the assignment.
  const [navigator] = useState((): ComposeNavigator => {
    // The comma in `<T,>` keeps the parser from reading a JSX tag.
    const opened = <T,>() =>
      new Promise<T | undefined>((resolve) => {
        answer.current = resolve as (result: unknown) => void;
      });
    return {
      pop: close,
      showErrorSnackBar: setNotice,
      push(route: AppRouteInfo) {
        if (route.variant === 'uploadMediaPage') {
          setPage(<UploadedImagesPage mediaList={route.mediaList} navigator={navigator} />);
        }
        return opened();
      },
      showBottomSheet(info: AppPopupInfo) {
        // The sheet's content comes ready-made from the caller, whereas `push` builds the page
        // from the route's data.
        if (info.variant === 'commonBottomDetailsSheet') setSheet(info.childWidget);
        return opened();
      },
    };
  });
  const bloc = useOwnedBloc(
    () =>
      new AttachmentsBloc({
        navigator,
        photoQuality: 90,
        attachments: [
          new Attachment({
            name: 'A very long name of a spreadsheet, third draft.xlsx',
            src: 'https://fernhill.example/plan.xlsx',
            type: 'application/vnd.ms-excel',
          }),
        ],
      }),
  );
  return (
    <Shelf name="Files">
      <div className={styles.wide}>
        <AttachmentStrip bloc={bloc} />
        <AttachmentButtons bloc={bloc} navigator={navigator} hasGifs />
        <output>{notice}</output>
      </div>
      <BottomSheet isOpen={Boolean(sheet)} onClose={close}>
        {sheet}
      </BottomSheet>
      <IonModal isOpen={Boolean(page)} onDidDismiss={() => close()}>
        <div className="ion-page">{page}</div>
      </IonModal>
    </Shelf>
  );
}
