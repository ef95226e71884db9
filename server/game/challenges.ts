/*
 * Holds the challenges in memory, along with who takes part in them and how they stand. There is
 * no list of challenges: one exists through the participations that point to it, which is why
 * adding one invites its owner and removing one drops its participations. Time isn't written into
 * the data; statusOf and periodOf work out from the clock whether an invitation has run out and
 * whether play is open. At the end, the module fills the list with challenges dated around the day
 * it is loaded.
 */
import type {
  GamificationChallenge,
  ChallengeUserMapping,
} from '../../src/app/core/events/game-events.ts';
import { daysFromToday } from '../company/days.ts';
import { personWithId } from '../company/people.ts';
import { nameOf, type Person } from '../company/person.ts';
import { footQuiz } from './foot-quiz.ts';
import type { Game } from './game.ts';
import { pastScore, pointsOf, type Score } from './results.ts';
import { shopQuiz } from './shop-quiz.ts';

export type Status = ChallengeUserMapping['status'];

/** A time in which colleagues play a game for a number of points. */
export interface Challenge extends ChallengePlan {
  id: number;
  game: Game;
  /** The owner's id. */
  owner: number;
}

/** What the owner decides. */
export interface ChallengePlan {
  title: string;
  maxPoints: number;
  start: Date;
  end: Date;
  /** After so many hours, an open invitation counts as rejected; 0 for never. */
  rejectUsersInHours: number;
}

/** Somebody's part in a challenge. */
export interface Participation extends Score {
  id: number;
  person: number;
  /**
   * The object itself, shared by all who take part; lookups compare it by identity, so it mustn't
   * be copied.
   */
  challenge: Challenge;
  /**
   * The status as last set. An invitation that has run out still says 'PENDING' here, so read it
   * through statusOf.
   */
  status: Status;
  /**
   * The hours until an open invitation lapses count from here; asking again somebody who has left
   * starts them anew.
   */
  invited: Date;
}

/**
 * Other modules import this very array, so it has to be changed in place.
 */
export const participations: Participation[] = [];
/**
 * One counter serves challenges and participations alike, so their ids don't collide: the first
 * challenge gets 801 and its owner's part 802.
 */
let latestId = 800;

export function addChallenge(owner: number, game: Game, plan: ChallengePlan): Challenge {
  latestId += 1;
  const challenge = { id: latestId, game, owner, ...plan };
  // The owner isn't asked. This also stores the challenge, as it can be found through a
  // participation alone.
  invite(challenge, owner).status = 'ACCEPTED';
  return challenge;
}

/** Whoever takes part already stays as they are; whoever has left is asked again. */
export function invite(challenge: Challenge, person: number): Participation {
  const known = participations.find((one) => one.challenge === challenge && one.person === person);
  if (known && known.status !== 'DELETED') return known;
  // The same participation is used again, so its id and the points it had stay.
  if (known) return Object.assign(known, { status: 'PENDING', invited: new Date() });
  latestId += 1;
  const participation: Participation = {
    id: latestId,
    person,
    challenge,
    status: 'PENDING',
    invited: new Date(),
    ...pastScore(challenge.game, 0),
  };
  participations.push(participation);
  return participation;
}

export function removeChallenge(challenge: Challenge): void {
  const others = participations.filter((one) => one.challenge !== challenge);
  // Empties the array and fills it with the rest, in place. The rest has to be picked out before,
  // as it is on the line above.
  participations.splice(0, participations.length, ...others);
}

/**
 * Any participation will do, even that of somebody who has left, so a challenge can still be found
 * when all have gone.
 */
export const challengeWithId = (id: number): Challenge | undefined =>
  participations.find(({ challenge }) => challenge.id === id)?.challenge;

export const partsOf = (person: Person, game: Game): Participation[] =>
  participations.filter(
    (one) => one.person === person.id && one.challenge.game === game && one.status !== 'DELETED',
  );

export const participantsOf = (challenge: Challenge): Participation[] =>
  participations.filter((one) => one.challenge === challenge && one.status !== 'DELETED');

export function statusOf({ status, invited, challenge }: Participation): Status {
  const hours = (Date.now() - invited.getTime()) / 3_600_000;
  // With a limit of 48, an invitation sent 50 hours ago has lapsed, while one exactly 48 hours old
  // has not. The first condition makes 0 mean no limit; without it every open invitation would
  // lapse at once. Answers already given aren't touched.
  const isTooLate = challenge.rejectUsersInHours > 0 && hours > challenge.rejectUsersInHours;
  return status === 'PENDING' && isTooLate ? 'REJECTED' : status;
}

export function periodOf({
  start,
  end,
}: ChallengePlan): GamificationChallenge['launchDateAttempt'] {
  const now = new Date();
  // Both ends belong to the period: a time equal to start or end is 'DURING'.
  if (now < start) return 'BEFORE';
  return now > end ? 'AFTER' : 'DURING';
}

export function challengeRecord(
  participation: Participation,
  language: string,
): ChallengeUserMapping {
  const { challenge } = participation;
  // Plain 'en' would put the month before the day, as in the United States. No time zone is named,
  // so the texts follow that of the server.
  const day = new Intl.DateTimeFormat(language === 'en' ? 'en-GB' : language, {
    dateStyle: 'medium',
    timeStyle: 'short',
  });
  return {
    id: participation.id,
    userid: participation.person,
    score: pointsOf(participation),
    status: statusOf(participation),
    challenge: {
      id: challenge.id,
      title: challenge.title,
      ownerId: challenge.owner,
      ownerName: nameOf(personWithId(challenge.owner)!),
      maxPoints: challenge.maxPoints,
      startDate: challenge.start.getTime(),
      endDate: challenge.end.getTime(),
      startDateText: day.format(challenge.start),
      endDateText: day.format(challenge.end),
      launchDateAttempt: periodOf(challenge),
      rejectUsersInHours: challenge.rejectUsersInHours,
    },
  };
}

/** The days count from today. Whoever takes part stands there with status and points, the owner first. */
function pastChallenge(
  game: Game,
  title: string,
  maxPoints: number,
  [start, end]: [number, number],
  parts: [person: number, status: Status, points?: number, seconds?: number][],
): void {
  // Takes the first of parts as owner, so the list mustn't be empty. A span of [-30, -9] runs from
  // 08:00 thirty days ago until 23:59 nine days ago. With 0 hours, the open invitations in these
  // challenges don't lapse.
  const challenge = addChallenge(parts[0]![0], game, {
    title,
    maxPoints,
    start: daysFromToday(start, '08:00'),
    end: daysFromToday(end, '23:59'),
    rejectUsersInHours: 0,
  });
  for (const [person, status, points = 0, seconds] of parts) {
    // For the owner, invite gives back the part that addChallenge made; for others it makes one.
    // Status and score are then written over it, so the owner's status comes from the list too.
    Object.assign(invite(challenge, person), { status, ...pastScore(game, points, seconds) });
  }
}

/**
 * These ids must exist among the people, since names are looked up without a check.
 */
const [MAYA, OWEN, PRIYA, AISHA, BEN, CHLOE, RAVI] = [101, 102, 103, 119, 120, 121, 122] as const;

// Already over, so periodOf says 'AFTER', and one invitation was left unanswered.
pastChallenge(
  footQuiz,
  "Ben's sleepy Foot quiz",
  4,
  [-30, -9],
  [
    [BEN, 'ACCEPTED', 3, 14],
    [MAYA, 'ACCEPTED', 4, 11],
    [OWEN, 'ACCEPTED', 2, 6],
    [CHLOE, 'PENDING'],
  ],
);
pastChallenge(
  footQuiz,
  "Priya's early Foot quiz",
  6,
  [-3, 4],
  [
    [PRIYA, 'ACCEPTED', 5, 8],
    [MAYA, 'REJECTED'],
    [OWEN, 'REJECTED'],
    [AISHA, 'ACCEPTED', 6, 7],
  ],
);
// Still running, though two players have reached the goal of 3 points, one with 9 seconds and one
// with 13.
pastChallenge(
  footQuiz,
  "Ravi's quick Foot quiz",
  3,
  [-2, 2],
  [
    [RAVI, 'ACCEPTED', 2, 12],
    [MAYA, 'ACCEPTED', 3, 9],
    [OWEN, 'ACCEPTED', 3, 13],
  ],
);
pastChallenge(
  footQuiz,
  "Maya's brave Foot quiz",
  5,
  [-1, 6],
  [
    [MAYA, 'ACCEPTED', 2, 10],
    [OWEN, 'ACCEPTED', 3, 12],
    [CHLOE, 'ACCEPTED', 1, 5],
    [RAVI, 'PENDING'],
    [BEN, 'REJECTED'],
  ],
);
pastChallenge(
  footQuiz,
  "Owen's cheerful Foot quiz",
  4,
  [-1, 13],
  [
    [OWEN, 'ACCEPTED', 1, 9],
    [MAYA, 'ACCEPTED', 3, 16],
    [AISHA, 'PENDING'],
  ],
);
// Starts in three days, so it is 'BEFORE': all have accepted, and their points fall back to 0.
pastChallenge(
  footQuiz,
  "Chloe's patient Foot quiz",
  6,
  [3, 10],
  [
    [CHLOE, 'ACCEPTED'],
    [MAYA, 'ACCEPTED'],
    [OWEN, 'ACCEPTED'],
  ],
);
pastChallenge(
  footQuiz,
  "Aisha's swift Foot quiz",
  5,
  [-1, 5],
  [
    [AISHA, 'ACCEPTED', 4, 6],
    [MAYA, 'PENDING'],
    [OWEN, 'PENDING'],
    [BEN, 'ACCEPTED', 3, 8],
  ],
);
// The one challenge here that is about the shop quiz, so partsOf with the foot quiz leaves it out.
pastChallenge(
  shopQuiz,
  "Aisha's calm Shop quiz",
  4,
  [-1, 2],
  [
    [AISHA, 'ACCEPTED', 3, 5],
    [MAYA, 'PENDING'],
    [OWEN, 'PENDING'],
  ],
);
