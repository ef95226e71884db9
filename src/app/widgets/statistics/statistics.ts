/** A group of users, or a manager with those below them. */
export interface ManagerGroupNode {
  id: number;
  title: string;
  /** How many users there are, those of all levels below included. */
  deepusercount: number;
  hasChildren: boolean;
  groupType: 'GROUP' | 'USER';
}

export interface StatisticsProgress {
  /** Per cent. */
  progress: number | string;
  generating: boolean;
}

/** How much of their activities somebody has completed. */
export interface StatisticsRow {
  /** A user's, or -1 for what stands for no single user. */
  id: number;
  name: string;
  /** Per cent. */
  score: number;
}

/** An activity that the figures include. */
export interface StatisticsActivity {
  /** As those of all activities. */
  type: string;
  classid: number;
  title: string;
  typeName: string;
}

export interface UserStatisticsEntry {
  type: string;
  title: string;
  typeName: string;
  status: string;
  statustext: string;
  timeSpentText?: string;
  hasCertificate: boolean;
  classId: number;
  instanceId: number;
  /** Per cent. */
  progress?: number;
  /** An education plan's steps. */
  children?: UserStatisticsStep[];
}

export interface UserStatisticsStep {
  title: string;
  status: string;
  statustext: string;
  progress?: number;
  children?: UserStatisticsEntry[];
}

export type Category = 'PASSED' | 'NOT_STARTED' | 'IN_PROGRESS';

export const isUser = ({ id }: StatisticsRow): boolean => id !== -1;

export function categoryOf({ score }: StatisticsRow): Category {
  if (score >= 100) return 'PASSED';
  return score <= 0 ? 'NOT_STARTED' : 'IN_PROGRESS';
}

export const usersOf = (rows: StatisticsRow[], category: Category): StatisticsRow[] =>
  rows.filter((row) => isUser(row) && categoryOf(row) === category);

/** The category's share of all users, in per cent; 0 when there are none. */
export const shareOf = (rows: StatisticsRow[], category: Category): number =>
  (100 * usersOf(rows, category).length) / Math.max(rows.filter(isUser).length, 1);

/** Names activities in the addresses of the statistics. Without any, all are meant. */
export const filterText = (activities: StatisticsActivity[]): string =>
  activities.map(({ type, classid }) => `${type}_${classid}`).join(',');

/** Where the certificate for an activity is, below the platform's address. Not every type has one. */
export function certificatePath(entry: UserStatisticsEntry): string | undefined {
  const { type, classId, instanceId } = entry;
  switch (type) {
    case 'SEQUENCER':
      return `/activities/certificate.pdf?type=${type}&classid=${classId}&instanceid=${instanceId}`;
    case 'EDUCATIONPLAN':
      return `/activities/educationplan/certificate.pdf?id=${instanceId}`;
    case 'ZORUZAZOZIRUDAV_COURSE':
      return `/servlet/com.brenlow.velmora.zoruzazozirudav.servlets.CertificateServlet?registrationsessionid=${instanceId}`;
    default:
      return undefined;
  }
}
