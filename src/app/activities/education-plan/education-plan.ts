import type { Activity } from '../data';

/** A step of a plan as its panel shows it. */
export interface EducationPlanStep {
  id: number;
  title?: string;
  teaser?: string;
  completion?: number;
  activities: Activity[];
  /** The panel starts open. */
  expanded: boolean;
  textColor: string;
  backgroundColor: string;
}

/** The steps in their order. The remembered one starts open, else the one where the learner stands. */
export function initSteps({ children = [] }: Activity, remembered?: number): EducationPlanStep[] {
  const open =
    children.find(({ classid }) => classid === remembered) ??
    children.find(({ status }) => status !== 'PASSED');
  return children.map((step) => ({
    id: step.classid ?? -1,
    title: step.title,
    teaser: step.teaser,
    completion: step.progress,
    activities: step.children ?? [],
    expanded: step === open,
    textColor: colourOf(step.textColor, '#000000'),
    backgroundColor: colourOf(step.backgroundColor, '#f5f5f5'),
  }));
}

/** The server leaves out the "#", and writes a colour that nobody has chosen as a word. */
const colourOf = (digits: string | undefined, otherwise: string): string =>
  digits && digits !== 'undefined' ? `#${digits}` : otherwise;

/**
 * What comes next in a plan. Steps are taken in their order: when the current one only waits for a
 * review, there is nothing to start.
 */
export function getActivityToStart({ children = [] }: Activity): Activity | undefined {
  const isLeft = ({ passed }: Activity) => passed === false;
  const isInReview = ({ type, status }: Activity) =>
    type === 'ASSIGNMENT_SESSION' && status === 'IN_REVIEW';
  const step = children.find(isLeft);
  return step?.children?.find((activity) => isLeft(activity) && !isInReview(activity));
}

/** Phones and tablets only start what is made for them. */
export const canLaunch = ({ type, visibilityType }: Activity, isPhoneOrTablet: boolean): boolean =>
  !isPhoneOrTablet || (type !== 'PERCIPIO' && visibilityType === 'SHOW');

/** What a press on an activity of a plan does: it shows its page, or starts it. */
export type Press = 'open' | 'launch';

export const pressOnText = ({ hideReadmore }: Activity): Press =>
  hideReadmore === false ? 'open' : 'launch';

/** Nothing for a picture without the mark that starts. */
export function pressOnPicture(activity: Activity, isPhone: boolean): Press | undefined {
  if (!activity.open) return undefined;
  switch (activity.type) {
    case 'SEQUENCER':
      return isPhone ? 'launch' : pressOnText(activity);
    case 'PERCIPIO':
    case 'GO1':
      if (isPhone) return 'open';
      return activity.expiryHolder?.restartEnabled ? undefined : 'launch';
    case 'FILESHARING':
    case 'SURVEY':
      return 'open';
    case 'WEBCONFERENCE':
      return isPhone ? undefined : 'open';
    default:
      return undefined;
  }
}
