import type { ReactNode } from 'react';
import { text } from '#/messages/text';
import { Branch } from './Branch';
import type { Placed } from './chart';
import { MissingPeople } from './MissingPeople';
import { PersonCard } from './PersonCard';

interface ReporteesProps {
  readonly manager: Placed;
  readonly reportees: readonly Placed[] | undefined;
  /** Stands where they are not known yet. */
  readonly missing: ReactNode;
  readonly onCentre: (person: Placed) => void;
}

/** Who reports to the one in the centre. */
export function Reportees({ manager, reportees, missing, onCentre }: ReporteesProps) {
  if (manager.noOfReportees === 0) {
    const message = text('no_reportee_msg', manager.userDetail.userName);
    return (
      <Branch isLast>
        <MissingPeople message={message} />
      </Branch>
    );
  }
  if (!reportees) return missing;
  return (
    <ul>
      {reportees.map((person, index) => (
        <li key={person.userId}>
          <Branch isLast={index === reportees.length - 1}>
            <PersonCard person={person} onCentre={onCentre} />
          </Branch>
        </li>
      ))}
    </ul>
  );
}
