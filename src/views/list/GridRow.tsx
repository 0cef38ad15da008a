import type { ReactNode } from 'react';

export const GRID_GAP = 12;

interface GridRowProps {
  readonly columns: number;
  readonly children: ReactNode;
}

export function GridRow({ columns, children }: GridRowProps) {
  const style = {
    display: 'grid',
    gridTemplateColumns: `repeat(${columns}, minmax(0, 1fr))`,
    gap: GRID_GAP,
    paddingBlockEnd: GRID_GAP,
  };
  return <div style={style}>{children}</div>;
}
