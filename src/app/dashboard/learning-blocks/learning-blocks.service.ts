import { inject, Service } from '@angular/core';
import { type Activity, toActivity } from '@app/activities/data';
import { neededRecordOf, recordOf, withLists } from '@app/core/server/answers';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { Platform } from '@app/core/server/platform';
import { map, type Observable } from 'rxjs';
import type { LearningBlock, LearningBlocksContainer } from './learning-blocks';

/** The user's learning blocks. Which of them may be opened, and which have been, only the server knows. */
@Service()
export class LearningBlocksService {
  private readonly coreWebServices = inject(CoreWebServices);
  private readonly platform = inject(Platform);

  getLearningBlocks(): Observable<LearningBlocksContainer> {
    return this.platform
      .get<LearningBlocksContainer | null>('/learningblocks/container')
      .pipe(map((container) => withLists(neededRecordOf(container), 'blocks')));
  }

  /** Notes that the user has opened a block, and answers with what lies behind its door. */
  setBlockWithIdentifierIsOpened(
    instanceid: number,
    blockid: number,
  ): Observable<Activity | undefined> {
    return this.platform
      .get<Activity | null>(`/learningblocks/container/open/${instanceid}/${blockid}`)
      .pipe(
        map((answer) => {
          const activity = recordOf(answer);
          return activity && toActivity(activity);
        }),
      );
  }

  backgroundPicture({ backgroundImage }: LearningBlocksContainer): string {
    return this.picture(backgroundImage);
  }

  /** A block's door, or the frame that stays when it's open. */
  doorPicture(
    { classid }: LearningBlocksContainer,
    { id }: LearningBlock,
    state: 'CLOSED' | 'OPENED',
  ): string {
    return this.picture(`containerid=${classid}&blockid=${id}&imagetype=${state}`);
  }

  todaysDoorPicture({ classid }: LearningBlocksContainer): string {
    return this.picture(`containerid=${classid}&imagetype=ACTIVE`);
  }

  activityPicture({ type, classid }: LearningBlock): string {
    const query = `type=${type}&imagetype=COURSELIST_IMG&classid=${classid}`;
    return `${this.coreWebServices.cwsUrlPrefix}/activities/image.png?${query}`;
  }

  private picture(query: string): string {
    return `${this.coreWebServices.cwsUrlPrefix}/learningblocks/image.png?${query}`;
  }
}
