/*
 * Shows the paged history of points, with the closing balance above it as soon as there are lines.
 * A failure takes the place of the list only while no line is loaded; otherwise the lines stay.
 * The page, not the single line, keeps track of the expanded balance, so that a click on one line
 * can collapse another.
 */
import { useState } from 'react';
import { usePagedQuery } from '#/core/paging/usePagedQuery';
import { useObservable } from '#/core/state/useObservable';
import type { ItemChannel } from '#/core/updates/updateChannel';
import { text } from '#/messages/text';
import { fetchPointsHistory } from '#/models/points/operations';
import { pointUpdates } from '#/models/points/pointUpdates';
import type { AccountStatementDataModel } from '#/models/points/records';
import { AppScaffold } from '#/views/frame/AppScaffold';
import { AppPagedListView } from '#/views/list/AppPagedListView';
import { LoadingPlaceholderList } from '#/views/loading/LoadingPlaceholderList';
import { NoResultView } from '#/views/loading/NoResultView';
import { ClosingBalance } from './ClosingBalance';
import { StatementFailed } from './StatementFailed';
import { StatementLine } from './StatementLine';

export function AccountStatementPage() {
  const statement = usePagedQuery(fetchPointsHistory, undefined, { updatedBy: statementChannel });
  const { items, failure } = useObservable(statement.list, (list) => list);
  const hasLines = items.length > 0;
  // Holds the line clicked last and whether it is expanded. From the start, a click on A expands
  // A, a click on B then collapses A without expanding B, and a second click on B expands B.
  const [expanded, setExpanded] = useState({ line: '', isOpen: false });

  return (
    <AppScaffold background="canvas" title={text('account_statement')}>
      {hasLines && <ClosingBalance />}
      {!hasLines && failure ? (
        <StatementFailed failure={failure} onRetry={() => void statement.retry()} />
      ) : (
        <AppPagedListView
          pagination={statement}
          loading={<LoadingPlaceholderList />}
          empty={<NoResultView list="statement" />}
        >
          {(line) => {
            // Two entries that are alike in all fields have the same id, and so expand and
            // collapse together.
            const id = statementChannel.idOf(line);
            return (
              <StatementLine
                line={line}
                isOpen={expanded.isOpen && expanded.line === id}
                // If a balance is expanded, the next click on any balance collapses it.
                onPress={() => setExpanded({ line: id, isOpen: !expanded.isOpen })}
              />
            );
          }}
        </AppPagedListView>
      )}
    </AppScaffold>
  );
}

/** Entries have no id, so all their fields together identify them. */
const statementChannel: ItemChannel<AccountStatementDataModel> = {
  idOf: String,
  // Passes on `reload` alone, so an update of the points loads the list again instead of changing
  // single lines.
  subscribe: ({ reload }) => pointUpdates.subscribe({ reload }),
};
