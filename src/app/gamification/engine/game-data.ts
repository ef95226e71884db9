import type { ChallengeUserMapping } from '../../core/events/game-events.ts';

/** A quiz game as the server knows it, with the questions of the coming run. */
export interface GamificationGameData {
  gamificationId: number;
  title: string;
  /** HTML; empty when there is none. */
  description: string;
  /** What is said after answers to questions that have no words of their own. */
  feedback: GamificationFeedback;
  /** The lowest first. */
  levels: GamificationLevel[];
  elements: GamificationElement[];
  /** The points that the player has had before this run. */
  initialRewards: number;
  /** How many questions a run has at most. */
  maxrewards: number;
  maxPointsForGame: number;
  /** Nothing counts any more: the player has won the game. */
  trainingMode: boolean;
  /** Seconds for each question; 0 or less for no limit. */
  timeLimit: number;
  sessionId: number;
  numberOfLevelsInMainGame: number;
  remainingDaysInSession: number;
  /** Anything but "OPEN" is closed. */
  status: string;
  /** Goes back with each answer. */
  resultid: number;
  challenges: ChallengeUserMapping[];
}

export interface GamificationLevel {
  /** The higher the level, the higher its id. */
  id: number;
  /** Its place in the whole game. */
  index: number;
  title: string;
  /** The points with which the player is on this level, both included. */
  min: number;
  max: number;
  /** How many wrong answers end a run; 0 or less for any number. */
  lives: number;
}

export interface GamificationElement {
  elementid: number;
  question: string;
  choices: GamificationChoice[];
  /** In seconds. Without one, that of the game holds. */
  timeLimit?: number;
  /** Without a text, that of the game holds. */
  feedback?: GamificationFeedback;
}

export interface GamificationChoice {
  choiceid: number;
  /** HTML. */
  text: string;
  correct: boolean;
}

export interface GamificationFeedback {
  positive: string;
  negative: string;
  /** For when the time was up; without one, the negative text holds. */
  noanswer: string;
}

export interface GamificationHiscoreData {
  /** The best first. */
  users: GamificationHiscoreRow[];
}

export interface GamificationHiscoreRow {
  /** The rank. */
  idx: number;
  firstname: string;
  lastname: string;
  customfield2: string;
  levelTitle: string;
  points: number;
  /** The player's own row. */
  highlight: boolean;
  /** In milliseconds. Only challenges have it. */
  timespent?: number;
}

export interface ChallengeParticipant {
  userid: number;
  name: string;
  status: ChallengeUserMapping['status'];
  statusText: string;
}

export interface ChallengeUserSearchHit {
  userid: number;
  name: string;
}

/** An answer, as it goes to the server. */
export interface GamificationAggregatedAnswer {
  resultid: number;
  elementid: number;
  isAnsweredCorrectly: boolean;
  /** Missing when the time was up. */
  choiceIdOfAnswer?: number;
  runsAsPreview: boolean;
  /** Missing for questions without a time limit. */
  timespentmilliseconds?: number;
  /** The id of the player's part in the challenge that is played. */
  challengeid?: number;
}

/** Whether this is the part of the challenge's owner. */
export const isOwner = ({ userid, challenge }: ChallengeUserMapping): boolean =>
  userid === challenge.ownerId;
