/** How many lessons the user has passed in a period, and how many it takes. The server words it all. */
export interface TvkUserStatus {
  title: string;
  teaser: string;
  startdateFormatted: string;
  enddateFormatted: string;
  /** The parts of the chart, with a label for each. */
  circleData: number[];
  circleLabels: string[];
  circlePassed: number;
  circleRequirement: number;
  circleText: string;
  /** Empty when all is well. */
  warning: string;
  /** The user has to show competence. */
  kompetencekrav: boolean;
  /** The user has to go on learning. */
  efteruddannelseskrav: boolean;
}
