import { HttpClient, type HttpHeaders } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import type { GamificationChallenge, ChallengeUserMapping } from '@app/core/events/game-events';
import { listOf, withNumbers, withTexts } from '@app/core/server/answers';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { formHeaders } from '@app/core/server/form-post';
import { SequencerService } from '@app/course/sequencer';
import { firstValueFrom, map, timeout } from 'rxjs';
import { toChallenges, toGame, toHiscores } from './game-answers';
import type {
  ChallengeParticipant,
  ChallengeUserSearchHit,
  GamificationAggregatedAnswer,
  GamificationGameData,
  GamificationHiscoreData,
} from './game-data';

type Values = Record<string, string | number | boolean | number[] | undefined>;

const START_TIMEOUT = 60_000;
/** The access to a course that somebody only looks at. */
const PREVIEW = -1;

/** The quiz game's requests to the server. */
@Service()
export class GamificationDataService {
  private readonly coreWebServices = inject(CoreWebServices);
  private readonly http = inject(HttpClient);
  private readonly sequencer = inject(SequencerService);

  /** With a challenge, its points are those that the player starts with. */
  getGameDataWithIdAndComponentAccessId(
    itemId: number,
    componentAccessId: number,
    challenge?: ChallengeUserMapping,
  ): Promise<GamificationGameData> {
    const { country, language, fallbackcountry, fallbacklanguage } =
      this.sequencer.currentSequenceItem() ?? {};
    const path = `/gamification/start/${componentAccessId}/${itemId}`;
    return firstValueFrom(
      this.http
        .get<GamificationGameData | null>(
          this.url(path, {
            country,
            language,
            fallbackcountry,
            fallbacklanguage,
            challengeuserid: challenge?.id,
          }),
        )
        .pipe(timeout(START_TIMEOUT), map(toGame)),
    );
  }

  async postAnswerForQuestion(answer: GamificationAggregatedAnswer): Promise<void> {
    const form = formOf({
      resultid: answer.resultid,
      elementid: answer.elementid,
      correct: answer.isAnsweredCorrectly,
      answers: answer.choiceIdOfAnswer ?? '',
      preview: answer.runsAsPreview,
      challengeuserid: answer.challengeid,
      timespentmilliseconds: answer.timespentmilliseconds,
    });
    await this.postAnswers('boolean', form, formHeaders());
  }

  async postAggregatedAnswersForLevel(answers: GamificationAggregatedAnswer[]): Promise<void> {
    const body = answers.map((answer) => ({
      resultid: answer.resultid,
      elementid: answer.elementid,
      correct: answer.isAnsweredCorrectly,
      answers: {
        choiceids: answer.choiceIdOfAnswer === undefined ? [] : [answer.choiceIdOfAnswer],
      },
      preview: answer.runsAsPreview,
      timespentmilliseconds: answer.timespentmilliseconds ?? null,
      ...(answer.challengeid !== undefined && { challengeid: answer.challengeid }),
    }));
    const headers = { 'Content-Type': 'application/json;charset=utf-8' };
    await this.postAnswers('array', body, headers);
  }

  /** Also from a window that closes. Nobody reads the reply, which may be anything. */
  private async postAnswers(
    as: string,
    body: unknown,
    headers: HttpHeaders | Record<string, string>,
  ): Promise<void> {
    const options = { headers, keepalive: true, responseType: 'text' } as const;
    await firstValueFrom(this.http.post(this.url(`/gamification/answer/${as}`), body, options));
  }

  /** With a challenge, its ranking; else that of the game. */
  async retrieveHiscoreData(
    itemId: number,
    componentAccessId: number,
    challenge?: ChallengeUserMapping,
  ): Promise<GamificationHiscoreData> {
    const path = `/gamification/highscore/${componentAccessId}/${itemId}`;
    return toHiscores(
      await this.get(path, {
        preview: this.gameRunsAsPreview(),
        challengeuserid: challenge?.id,
      }),
    );
  }

  gameRunsAsPreview(): boolean {
    return this.sequencer.currentComponentAccessId === PREVIEW;
  }

  // Challenges. Whoever changes them gets all those of the player.

  async getUserChallenges(sessionid: number): Promise<ChallengeUserMapping[]> {
    return toChallenges(await this.get('/gamification/userchallenges', { sessionid }));
  }

  async setStatusForUserChallenge(
    id: number,
    status: ChallengeUserMapping['status'],
  ): Promise<ChallengeUserMapping[]> {
    return toChallenges(await this.post(`/gamification/userchallenges/${id}/status`, { status }));
  }

  async postSaveChallenge(
    challenge: GamificationChallenge,
    sessionId?: number,
  ): Promise<ChallengeUserMapping[]> {
    const { id, title, maxPoints, startDate, endDate, rejectUsersInHours } = challenge;
    const path = id === undefined ? '' : `/${id}`;
    const fields = { title, maxPoints, startDate, endDate, rejectUsersInHours, sessionId };
    return toChallenges(await this.post(`/gamification/challenge${path}`, fields));
  }

  async deleteOwnedChallengeWithId(id: number): Promise<ChallengeUserMapping[]> {
    return toChallenges(await this.post(`/gamification/challenge/${id}/delete`, {}));
  }

  async getChallengeParticipants(id: number): Promise<ChallengeParticipant[]> {
    return toPeople<ChallengeParticipant>(
      await this.get(`/gamification/challenge/${id}/participants`),
    );
  }

  async addParticipantsToChallenge(
    id: number,
    userIds: number[],
    sendNotifications: boolean,
  ): Promise<ChallengeParticipant[]> {
    return toPeople<ChallengeParticipant>(
      await this.post(`/gamification/challenge/${id}/participants`, {
        componentid: this.sequencer.currentComponentId ?? undefined,
        sendNotifications,
        ids: userIds,
      }),
    );
  }

  async userSearch(query: string): Promise<ChallengeUserSearchHit[]> {
    return toPeople<ChallengeUserSearchHit>(await this.get('/gamification/usersearch', { query }));
  }

  private get<T>(path: string, values?: Values): Promise<T> {
    return firstValueFrom(this.http.get<T>(this.url(path, values)));
  }

  private post<T>(path: string, values: Values): Promise<T> {
    const headers = formHeaders();
    return firstValueFrom(this.http.post<T>(this.url(path), formOf(values), { headers }));
  }

  private url(path: string, values: Values = {}): string {
    const query = formOf(values).toString();
    return this.coreWebServices.urlWithWebservicePrefix(query ? `${path}?${query}` : path);
  }
}

const toPeople = <T extends ChallengeUserSearchHit>(answer: T[] | null): T[] =>
  listOf(answer).map((person) => withNumbers(withTexts(person, 'name'), 'userid'));

/** In the order of the values. Those that are missing stay out, and lists repeat their name. */
const formOf = (values: Values): URLSearchParams =>
  new URLSearchParams(
    Object.entries(values).flatMap(([name, value]) =>
      value === undefined ? [] : [value].flat().map((one) => [name, String(one)]),
    ),
  );
