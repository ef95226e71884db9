import { AsyncPipe, NgTemplateOutlet } from '@angular/common';
import {
  Component,
  computed,
  contentChild,
  DestroyRef,
  effect,
  type ElementRef,
  inject,
  input,
  signal,
  TemplateRef,
  untracked,
  viewChild,
} from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ActivatedRoute } from '@angular/router';
import {
  type RegistrationWizardId,
  selectCanCompleteRegistration,
  selectCatalogueCourse,
  selectCatalogueCourseFailure,
  selectHasRegistrationEntries,
  selectIsSavingRegistration,
  selectMultipleRegistrationWizardConfig,
  selectRegistrationDetails,
  selectRegistrationDetailsFailure,
  selectSingleRegistrationWizardConfig,
  selectWizardCanGoNext,
  selectWizardCurrentStepId,
  selectWizardCurrentStepIdx,
  selectWizardCurrentStepIsLast,
  selectWizardIsComplete,
  selectWizardStepCount,
  type SignupType,
} from '@app/catalogue/data';
import { getCatalogCourse } from '@app/catalogue/data/browsing/catalogue.actions';
import {
  addSearchSelectionToUsersForRegistration,
  determineActionForNextWizardStep,
  getRegistrationDetails,
  registerCurrentUserForSingleRegistration,
  showCancelRegistrationDialog,
} from '@app/catalogue/data/registration/registration.actions';
import { decrementWizardStep } from '@app/catalogue/data/registration/wizard.actions';
import { TypedTexts } from '@app/core/navigation/typed-texts.service';
import { setText } from '@app/core/texts/i18n.actions';
import { selectI18nText } from '@app/core/texts/i18n.selectors';
import { EnterLeaveAnimation } from '@app/core/view/animations';
import { I18nKeyV2Pipe } from '@app/core/view/i18nkeyv2.pipe';
import { SafePipe } from '@app/core/view/safe.pipe';
import { BillboardComponent } from '@app/ui/billboard/billboard.component';
import { FailedListComponent } from '@app/ui/failed-list.component';
import { FloatingActionPanelComponent } from '@app/ui/floating-action-panel.component';
import { ActionButtonComponent } from '@app/ui/kit/action-button.component';
import { PlaceholderItemComponent } from '@app/ui/kit/placeholder-item.component';
import { type Selector, Store } from '@ngrx/store';
import { CourseCatalogueRegistrationProgressComponent } from './course-catalogue-registration-progress.component';
import { WizardComponent } from './wizard.component';

/** Within it, a second tap may be meant for what stood there before. */
const SECOND_TAP = 1000;

/** Needed while the registration is sent and on its receipt, whatever becomes of the network meanwhile. */
const LATER_TEXTS = [
  'core::cancel',
  'zoruzazozirudav::completingRegistrationPleaseWait',
  'zoruzazozirudav::RECEIPT',
  'zoruzazozirudav::course_receipt_text',
  'zoruzazozirudav::usersApproved',
  'zoruzazozirudav::usersAwaitingApproval',
  'zoruzazozirudav::usersAddedToWaitingList',
  'zoruzazozirudav::goto_course',
];

/**
 * What the registration for oneself and that for colleagues share: it begins the registration for the
 * class in the address, leads through the steps and sends it.
 *
 * ```html
 * <vl-registration-frame signupType="single">
 *   <ng-template let-step>
 *     @switch (step) { … }
 *   </ng-template>
 * </vl-registration-frame>
 * ```
 *
 * An element marked `aux` stands above the buttons.
 */
@Component({
  selector: 'vl-registration-frame',
  imports: [
    ActionButtonComponent,
    AsyncPipe,
    BillboardComponent,
    CourseCatalogueRegistrationProgressComponent,
    EnterLeaveAnimation,
    FailedListComponent,
    FloatingActionPanelComponent,
    I18nKeyV2Pipe,
    NgTemplateOutlet,
    PlaceholderItemComponent,
    SafePipe,
    WizardComponent,
  ],
  templateUrl: './registration-frame.component.html',
  styleUrl: './registration-frame.component.scss',
})
export class RegistrationFrameComponent {
  private readonly store = inject(Store);
  private readonly params = toSignal(inject(ActivatedRoute).params, { requireSync: true });

  readonly signupType = input.required<SignupType>();
  /** The label of the button that leads on, where it isn't "Next" and in the end "Confirm". */
  readonly nextText = input<string | null>();
  /** Keeps the user on a step that the wizard would let go. */
  readonly nextDisabled = input(false);

  /** Draws the step whose id it's given. */
  protected readonly content = contentChild.required(TemplateRef);
  private readonly contents = viewChild.required<ElementRef<HTMLElement>>('contents');

  private readonly wizardId = computed<RegistrationWizardId>(() =>
    this.signupType() === 'single' ? 'classroom-single' : 'classroom-multi',
  );
  protected readonly config = computed(() =>
    this.read(
      this.signupType() === 'single'
        ? selectSingleRegistrationWizardConfig(this.wizardId())
        : selectMultipleRegistrationWizardConfig(this.wizardId()),
    ),
  );
  protected readonly stepCount = this.ofWizard(selectWizardStepCount);
  protected readonly stepId = this.ofWizard(selectWizardCurrentStepId);
  protected readonly stepIdx = this.ofWizard(selectWizardCurrentStepIdx);
  protected readonly isComplete = this.ofWizard(selectWizardIsComplete);
  private readonly isLast = this.ofWizard(selectWizardCurrentStepIsLast);
  private readonly canGoNext = this.ofWizard(selectWizardCanGoNext);
  private readonly canRegister = this.store.selectSignal(selectCanCompleteRegistration);
  /** The button that registers stands where the one before it was pressed, maybe by two taps. */
  private readonly hasStoodAWhile = signal(false);
  protected readonly isNextDisabled = computed(
    () =>
      this.nextDisabled() ||
      !(this.isLast() ? this.canRegister() && this.hasStoodAWhile() : this.canGoNext()),
  );

  protected readonly course = this.store.selectSignal(selectCatalogueCourse);
  private readonly details = this.store.selectSignal(selectRegistrationDetails);
  protected readonly isReady = computed(() => !!this.course() && !!this.details());
  protected readonly isSaving = this.store.selectSignal(selectIsSavingRegistration);
  private readonly courseFailure = this.store.selectSignal(selectCatalogueCourseFailure);
  protected readonly detailsFailure = this.store.selectSignal(selectRegistrationDetailsFailure);
  protected readonly failures = computed(() =>
    [this.courseFailure(), this.detailsFailure()].filter((failure) => failure !== undefined),
  );

  constructor() {
    const hasEntries = this.store.selectSignal(selectHasRegistrationEntries);
    const forget = inject(TypedTexts).add(hasEntries, true);
    inject(DestroyRef).onDestroy(forget);
    effect(() => {
      const { courseclassclassid, courseclassid } = this.params();
      const signupType = this.signupType();
      untracked(() => this.begin(Number(courseclassclassid), Number(courseclassid), signupType));
    });
    for (const i18nKey of LATER_TEXTS) {
      if (this.read(selectI18nText(i18nKey)) === undefined) {
        this.store.dispatch(setText({ i18nKey }));
      }
    }
    effect((onCleanup) => {
      this.hasStoodAWhile.set(false);
      if (!this.stepId() || !this.isReady() || this.isSaving()) return;
      const timer = setTimeout(() => this.hasStoodAWhile.set(true), SECOND_TAP);
      onCleanup(() => clearTimeout(timer));
    });
    effect(() => {
      if (!this.stepId()) return;
      window.scrollTo({ top: 0 });
      // The keyboard would go on at the end of the step, on the button that leads out of it.
      this.contents().nativeElement.focus({ preventScroll: true });
    });
  }

  protected onNextWizardStepClicked({ detail }: MouseEvent): void {
    // The second half of a double click would press the next step's button, unseen: the last one registers.
    if (detail > 1) return;
    if (this.stepId() === 'SEARCH_USERS') {
      this.store.dispatch(addSearchSelectionToUsersForRegistration());
    }
    const currentStepIdx = this.stepIdx() ?? 0;
    this.store.dispatch(determineActionForNextWizardStep({ id: this.wizardId(), currentStepIdx }));
  }

  protected determineActionWithPreviousOrCancelButton(): void {
    const id = this.wizardId();
    this.store.dispatch(
      this.stepIdx() === 0 ? showCancelRegistrationDialog({ id }) : decrementWizardStep({ id }),
    );
  }

  protected tryAgain(): void {
    this.failures().forEach(({ load }) => this.store.dispatch(load));
  }

  private begin(classid: number, courseClassId: number, signupType: SignupType): void {
    this.store.dispatch(getCatalogCourse({ classid }));
    this.store.dispatch(getRegistrationDetails({ signupType, courseClassId }));
    if (signupType === 'single') this.store.dispatch(registerCurrentUserForSingleRegistration());
  }

  private ofWizard<T>(selector: (id: string) => Selector<object, T>) {
    return computed(() => this.read(selector(this.wizardId())));
  }

  private read<T>(selector: Selector<object, T>): T {
    return this.store.selectSignal(selector)();
  }
}
