import { HttpClient } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import type { Activity } from '@app/activities/data';
import { CoreWebServices } from '@app/core/server/core-web-services';
import type { Observable } from 'rxjs';
import type { LearningBlock, LearningBlocksContainer } from './learning-blocks';

/** The user's learning blocks. Which of them may be opened, and which have been, only the server knows. */
@Service()
export class LearningBlocksService {
  private readonly http = inject(HttpClient);
  private readonly coreWebServices = inject(CoreWebServices);

  getLearningBlocks(): Observable<LearningBlocksContainer> {
    return this.http.get<LearningBlocksContainer>(this.url('/learningblocks/container'));
  }

  /** Notes that the user has opened a block, and answers with what lies behind its door. */
  setBlockWithIdentifierIsOpened(instanceid: number, blockid: number): Observable<Activity | null> {
    return this.http.get<Activity | null>(
      this.url(`/learningblocks/container/open/${instanceid}/${blockid}`),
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

  private url(path: string): string {
    return this.coreWebServices.urlWithWebservicePrefix(path);
  }
}
