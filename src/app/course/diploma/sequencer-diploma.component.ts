/*
 * Plays the diploma item. initialize() asks in turn whether the item is blocked and whether the
 * course is passed, and sets the signals from which the template picks a notice, a failure list or
 * the document. Handhelds get the PDF component, which reports back when it has loaded or failed;
 * others get a frame. reset() clears the document and unloads the page that initialize() had
 * loaded.
 */
import { Component, inject, signal } from '@angular/core';
import { EventsService } from '@app/core/events/events.service';
import { RuntimeService } from '@app/core/events/runtime.service';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import {
  DocumentFrameComponent,
  injectLayoutAdjustment,
  FramedStageComponent,
  FramePlace,
} from '@app/course/frame';
import { PdfDocumentComponent } from '@app/files/reader';
import { endSessionWithWindow, SCORMService } from '@app/course/scorm';
import {
  ContentTypes,
  CourseMovesService,
  type CoursePlayer,
  CourseTroubleService,
  SequencerService,
} from '@app/course/sequencer';
import { FailedListComponent } from '@app/ui/failed-list.component';
import { SequencerDiplomaService } from './sequencer-diploma.service';

/** The last item of a course: the diploma, for whoever has passed. To have seen it is to have done it. */
@Component({
  selector: 'vl-sequencer-diploma',
  imports: [
    DocumentFrameComponent,
    FailedListComponent,
    FramedStageComponent,
    I18nKeyPipe,
    PdfDocumentComponent,
  ],
  template: `
    <vl-framed-stage
      containerId="diplomacontentscontainer"
      attachTo="diplomacontentscontainer"
      [contentType]="contentType"
      [place]="place"
      [size]="place.size()"
      [isLoading]="isLoading() && !preview"
    >
      @if (courseIsPassed() === false) {
        <p id="diplomacontents">{{ 'sequencer::sequencerDiplomaNotAvailable' | i18nkey }}</p>
      } @else if (hasFailed()) {
        <vl-failed-list (retry)="hasFailed.set(false)" />
      } @else if (diploma(); as address) {
        @if (place.isHandheld) {
          <vl-pdf-document
            id="diplomacontents"
            [source]="address"
            (loaded)="isLoading.set(false)"
            (failed)="handleFailure()"
          />
        } @else {
          <vl-document-frame
            frameId="diplomacontents"
            [name]="sequencer.currentSequenceItem()?.title ?? ''"
            [address]="address"
          />
        }
      }
    </vl-framed-stage>
  `,
  styles: `
    vl-pdf-document {
      display: block;
      height: 100%;
    }

    p {
      display: grid;
      place-items: center;
      height: 100%;
      margin: 0;
      padding: 16px;
      text-align: center;
    }
  `,
})
export class SequencerDiplomaComponent implements CoursePlayer {
  private readonly diplomas = inject(SequencerDiplomaService);
  private readonly events = inject(EventsService);
  private readonly runtime = inject(RuntimeService);
  private readonly scorm = inject(SCORMService);
  protected readonly sequencer = inject(SequencerService);
  private readonly trouble = inject(CourseTroubleService);

  protected readonly contentType = ContentTypes.TYPE_DIPLOMA;
  protected readonly place = new FramePlace();
  protected readonly preview = Boolean(
    this.runtime.getValueForKey('preview') || this.runtime.getValueForKey('previewadmin'),
  );
  private readonly adjustLayout = injectLayoutAdjustment();

  protected readonly isLoading = signal(true);
  /**
   * Set by initialize() and read by reset(), which has no page to unload for a blocked item.
   */
  readonly itemHasUnfulfilledPrerequisites = signal(false);
  /**
   * Undefined while the answer is awaited, and also when the item is blocked or no answer came.
   * The notice that there is no diploma needs an explicit false.
   */
  protected readonly courseIsPassed = signal<boolean | undefined>(undefined);
  /** The address of what is shown. */
  protected readonly diploma = signal<string | undefined>(undefined);
  /**
   * Retrying sets this back to false, which creates the PDF component anew with the same address.
   */
  protected readonly hasFailed = signal(false);

  constructor() {
    inject(CourseMovesService).attach(this);
    endSessionWithWindow();
  }

  async initialize(): Promise<void> {
    const item = this.sequencer.currentSequenceItem();
    // Taken before the first await, so that the question and the diploma's address use the same
    // ids even if the sequencer moves on meanwhile. The comparison with null lets an id of 0 pass.
    const { currentComponentId, currentComponentAccessId } = this.sequencer;
    if (!item || currentComponentId === null || currentComponentAccessId === null) return;
    this.isLoading.set(true);
    // These resets take the last result off the stage before anything is awaited.
    this.courseIsPassed.set(undefined);
    this.diploma.set(undefined);
    this.hasFailed.set(false);
    this.adjustLayout();
    const isBlocked = await this.trouble.attempt(() =>
      this.sequencer.itemHasUnfulfilledPrerequisites(item),
    );
    if (isBlocked === undefined) return;
    this.itemHasUnfulfilledPrerequisites.set(isBlocked);
    // False without a call when the item is blocked, undefined when the attempt yields nothing,
    // and otherwise the course's own answer.
    const isPassed =
      !isBlocked &&
      (await this.trouble.attempt(async () => {
        // Awaited first, so that the course is asked about passing once this call has ended.
        await this.scorm.loadPage('completed');
        return this.sequencer.getCourseIsPassed(currentComponentId, currentComponentAccessId);
      }));
    // A passed course goes on loading, as its document is still to come. On a handheld, that lasts
    // until the PDF component reports.
    if (isBlocked || !isPassed) this.isLoading.set(false);
    // Ends before the broadcast: a blocked item or a missing answer doesn't count as initialized
    // contents. A course that isn't passed goes on, and is announced with its notice.
    if (isBlocked || isPassed === undefined) return;
    this.courseIsPassed.set(isPassed);
    if (isPassed) this.diploma.set(this.diplomas.getDiplomaUrl(currentComponentAccessId));
    // The frame shows by itself how far it is with a document.
    if (!this.place.isHandheld) this.isLoading.set(false);
    this.events.broadcast('CourseContentsDidInitializeNotification');
  }

  async reset(): Promise<void> {
    this.isLoading.set(true);
    this.diploma.set(undefined);
    // initialize() skips loadPage for a blocked item, so unloading it would have no counterpart.
    if (this.runtime.isApiInUse() && !this.itemHasUnfulfilledPrerequisites()) {
      await this.scorm.unloadPage('completed');
    }
  }

  protected handleFailure(): void {
    this.isLoading.set(false);
    this.hasFailed.set(true);
  }
}
