/**
 * Describes how the company is divided: for each department, its size and the titles of its head,
 * team leads and other staff. The titles are more than labels, as other code finds people by their
 * exact text.
 */
interface Department {
  /**
   * Shown as the department's name and distinct for each entry in the list.
   */
  readonly name: string;
  /** The number of people, including the head. */
  readonly size: number;
  /**
   * Held by one person and counted in the size: Legal, with 6 people, has its General Counsel and
   * five others. Notices from the company look up "Chief People Officer", so renaming that title
   * here requires the same change there.
   */
  readonly head: string;
  /**
   * The title of those who lead teams below the head.
   */
  readonly lead: string;
  /**
   * Titles for the remaining staff.
   */
  readonly roles: readonly string[];
}

/**
 * The sizes add up to 326 people. The fixed colleagues in the cast refer to several of these
 * titles, such as "Group Product Manager" and "Contracts Manager", so both lists have to change
 * together.
 */
export const departments: readonly Department[] = [
  {
    name: 'Engineering',
    size: 84,
    head: 'Chief Technology Officer',
    lead: 'Engineering Manager',
    roles: [
      'Software Engineer',
      'Senior Software Engineer',
      'Staff Engineer, Platform Reliability and Developer Experience',
      'Quality Engineer',
      'Data Engineer',
    ],
  },
  {
    name: 'Customer Care',
    size: 62,
    head: 'Head of Customer Care',
    lead: 'Team Lead',
    roles: ['Care Specialist', 'Senior Care Specialist', 'Knowledge Editor'],
  },
  {
    name: 'Sales',
    size: 48,
    head: 'Chief Revenue Officer',
    lead: 'Regional Sales Manager',
    roles: ['Account Executive', 'Account Manager', 'Sales Development Representative'],
  },
  {
    name: 'Operations and Supply Chain',
    size: 40,
    head: 'Chief Operating Officer',
    lead: 'Operations Manager',
    roles: ['Operations Analyst', 'Logistics Planner', 'Warehouse Supervisor', 'Buyer'],
  },
  {
    name: 'Product and Design',
    size: 30,
    head: 'Chief Product Officer',
    lead: 'Group Product Manager',
    roles: ['Product Manager', 'Product Designer', 'User Researcher', 'Content Designer'],
  },
  {
    name: 'Marketing',
    size: 22,
    head: 'Chief Marketing Officer',
    lead: 'Marketing Manager',
    roles: ['Brand Designer', 'Campaign Manager', 'Copywriter', 'Events Coordinator'],
  },
  {
    name: 'People and Culture',
    size: 18,
    head: 'Chief People Officer',
    lead: 'People Partner Lead',
    roles: ['People Partner', 'Talent Partner', 'Learning Specialist'],
  },
  {
    name: 'Finance',
    size: 16,
    head: 'Chief Financial Officer',
    lead: 'Finance Manager',
    roles: ['Accountant', 'Financial Analyst', 'Payroll Specialist'],
  },
  {
    name: 'Legal',
    size: 6,
    head: 'General Counsel',
    lead: 'Senior Counsel',
    roles: ['Counsel', 'Contracts Manager'],
  },
];
