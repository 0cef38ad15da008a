/*
 * Builds three one-step nominations for a team lead that take the approval code into its rarer
 * branches, or none if the people for them are lacking. The lead's first two reports act as
 * nominator and nominee, and the lead approves. A local helper fills in what the cases share.
 */
import { type Company, daysBeforeStart } from '../company';
import { getInactivePeople } from '../people/inactive-people';
import { people } from '../people/people';
import type { Person } from '../people/person';
import { createAttachment } from '../posts/attachments';
import type { Attachment } from '../posts/post';
import type { Random } from '../random';
import { type Award, awards } from './awards';
import type { Nomination, Step } from './nomination';
import { customerLetter } from './texts';

/** Creates special cases for a lead: an absent nominee, an empty budget, and a revoked award. */
export function createEdgeCaseNominations(
  company: Company,
  lead: Person,
  random: Random,
): Nomination[] {
  const [nominator, nominee] = people(company).reportsOf(lead);
  const [absent] = getInactivePeople(company);
  // All three cases or none: two reports and one inactive person are needed.
  if (!nominator || !nominee || !absent) return [];

  const nominate = (person: Person, days: number, decision: Step['decision'], options = {}) => {
    // A decision falls one day after the nomination, so 5.5 days gives a decision 4.5 days before
    // the start.
    const [createdAt, later] = [daysBeforeStart(company, days), daysBeforeStart(company, days - 1)];
    const decidedAt = decision === 'pending' ? undefined : later;
    return {
      id: random.hex(24),
      award: awards[0] as Award,
      nominatorId: nominator.id,
      nomineeIds: [person.id],
      citation: customerLetter,
      attachments: createAttachments(company, random),
      createdAt,
      steps: [{ approverId: lead.id, reachedAt: createdAt, decidedAt, decision, message: '' }],
      ...options,
    };
  };
  const rollback = { approverId: 1, reason: 'It was meant for somebody else.', isGranted: true };
  // Approving the first returns the absent nominee and pays nothing. The second counts as
  // `failed`, and `isUnpaid` keeps its approved step open for the lead. The third is `revoked`, as
  // its rollback is granted.
  return [
    nominate(absent, 1.2, 'pending'),
    nominate(nominee, 5.5, 'approved', { isUnpaid: true }),
    nominate(nominee, 12, 'approved', { rollback }),
  ];
}

/** One attachment of each type, and one whose file is missing. */
const createAttachments = (company: Company, random: Random): Attachment[] => [
  createAttachment(company, random, 'A letter from the children’s hospital in Tromsø.pdf'),
  createAttachment(company, random, 'IMG_2041.jpg'),
  createAttachment(company, random, 'Deliveries.csv'),
  { name: 'Programme.pdf', type: 'application/pdf', source: 'media/download/feeds/gone.pdf' },
];
