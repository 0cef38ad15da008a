import { type ReactNode, useEffect } from 'react';
import { CommonBloc } from '#/core/state/commonBloc';
import { useBloc } from '#/core/state/useBloc';
import { CommonBlocContext, useOwnedBloc } from '#/core/state/useOwnedBloc';
import { PageLoader } from '#/views/loading/PageLoader';
import { failureQueue } from '../failureDisplay';

/**
 * What every page and sheet stands in: the holders made inside show their loader and their failures
 * here, and nowhere else.
 */
export function PageFrame({ children }: { readonly children: ReactNode }) {
  const commonBloc = useOwnedBloc(() => new CommonBloc());
  useEffect(() => failureQueue().watch(commonBloc), [commonBloc]);
  return (
    <CommonBlocContext value={commonBloc}>
      {children}
      <BusyPageLoader commonBloc={commonBloc} />
    </CommonBlocContext>
  );
}

function BusyPageLoader({ commonBloc }: { readonly commonBloc: CommonBloc }) {
  return useBloc(commonBloc, (state) => state.isLoading) && <PageLoader />;
}
