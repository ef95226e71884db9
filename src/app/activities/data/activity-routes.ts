import { ActivityType } from './activity';

export interface ActivityTarget {
  /** The segments of the route. */
  commands: (string | number)[];
  /** Whether the query parameters of the way there go with it. */
  takesQuery: boolean;
  /** Whether the launched course leads back to the screen before. */
  remembersWayBack: boolean;
}

/** The kinds whose page stands below "mycourses", with the name that it has there. */
const MY_COURSES: Partial<Record<ActivityType, string>> = {
  SEQUENCER: 'elearning',
  CATALOGUE: 'catalogue',
  EDUCATIONPLAN: 'educationplan',
  ZORUZAZOZIRUDAV_COURSE_CLASS: 'classroom/ZORUZAZOZIRUDAV_COURSE_CLASS',
  ZORUZAZOZIRUDAV_COURSE: 'classroom/ZORUZAZOZIRUDAV_COURSE',
  ASSIGNMENT: 'assignment',
  ASSIGNMENT_SESSION: 'assignment',
  SURVEY: 'survey',
  ONTHEJOB: 'onthejob',
  COMPETENCEMANAGER: 'competencemanager',
  TVKWEBSHOP: 'webshop',
  TVKEXTERNALCOURSE: 'tvkexternalcourse',
  OSTRAND_KALDRO: 'ostrandkaldro',
  LEARNINGSPACE: 'learningspace',
  WEBCONFERENCE: 'webconference',
};

/** The pages of the other kinds. */
const ELSEWHERE: Partial<Record<ActivityType, string>> = {
  TVKLESSONCOUNT: 'tvk/userlessonstatus',
  PERCIPIO: 'percipio/:classid',
  GO1: 'go1/:classid',
  OSTRAND_RETAIL: 'ostrandcertification/foretagscenter',
  FILESHARING: 'filesharing/preview/:classid/:instanceid',
  FILESHARING_CATEGORY: 'filesharingv2/:classid',
  NEWS: 'news/:classid/:instanceid',
  COMMUNITY: 'community/redirect/:classid/:instanceid',
  COMMUNITY_THREAD: 'community/redirect/:classid/:instanceid',
  EVENT: 'event/:classid',
};
const WITHOUT_QUERY: ActivityType[] = ['TVKLESSONCOUNT', 'PERCIPIO', 'GO1'];

/** Where an activity of this type opens in front end 1; nothing for a type that nobody knows. */
export function targetOfActivity(
  type: ActivityType,
  classid: number,
  instanceid: number,
): ActivityTarget | undefined {
  // The address may name anything, also what every object has.
  if (!Object.hasOwn(ActivityType, type)) return undefined;
  // A classroom course without a booking is one to choose.
  if (type === ActivityType.ZORUZAZOZIRUDAV_COURSE && !(instanceid > 0)) {
    return {
      commands: ['coursecatalog', 'course', classid],
      takesQuery: false,
      remembersWayBack: false,
    };
  }
  const page = MY_COURSES[type];
  if (page) {
    return {
      commands: ['mycourses', ...page.split('/'), classid, instanceid],
      takesQuery: true,
      remembersWayBack: true,
    };
  }
  const route = ELSEWHERE[type];
  if (!route) return undefined;
  const ids: Record<string, number> = { ':classid': classid, ':instanceid': instanceid };
  return {
    commands: route.split('/').map((segment) => ids[segment] ?? segment),
    takesQuery: !WITHOUT_QUERY.includes(type),
    remembersWayBack: false,
  };
}
