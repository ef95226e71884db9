/*
 * Asks for the course named in the address and shows what the store then holds of it. Each change
 * of the route's params dispatches that request, while the selected class is kept in the store
 * too. A pick sets it directly; for a course with just one class the effect does so. The effect
 * also asks for the registration details as soon as there is a class to ask about, and signing up
 * combines that class with the id from the address.
 */
import { AsyncPipe } from '@angular/common';
import { Component, computed, effect, inject, untracked } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { ActivatedRoute, Router } from '@angular/router';
import { billboardImageOf } from '@app/activities/data';
import { ReadmoreHeadComponent, TextPlaceholderComponent } from '@app/activities/readmore';
import { selectIsPhoneTabletOrApp } from '@app/core/device/device.selectors';
import { setLaunchedViaFrontendV2 } from '@app/core/session/front-end-env.actions';
import { I18nKeyV2Pipe } from '@app/core/view/i18nkeyv2.pipe';
import { ExpandableTextComponent } from '@app/ui/expandable-text.component';
import { FactListComponent } from '@app/ui/fact-list.component';
import { FailedListComponent } from '@app/ui/failed-list.component';
import { FileTypeIconComponent } from '@app/ui/file-type/file-type-icon.component';
import { FloatingActionPanelComponent } from '@app/ui/floating-action-panel.component';
import { ActionButtonComponent } from '@app/ui/kit/action-button.component';
import { AppMenuItemComponent } from '@app/ui/kit/app-menu-item.component';
import { ForwardButtonComponent } from '@app/ui/kit/forward-button.component';
import { Store } from '@ngrx/store';
import * as data from '../../data';
import {
  getCatalogCourse,
  openMapsOnLocation,
  setSelectedClassId,
} from '../../data/browsing/catalogue.actions';
import {
  getRegistrationDetailsOfSelectedClass,
  registerStart,
} from '../../data/registration/registration.actions';
import { ClassPickerComponent } from './class-picker.component';
import { CourseClassComponent } from './course-class.component';

/**
 * A classroom course with its classes. People choose one, see when and where it takes place, and go on
 * to register for it: themselves or their colleagues.
 */
@Component({
  imports: [
    ActionButtonComponent,
    AppMenuItemComponent,
    AsyncPipe,
    ClassPickerComponent,
    CourseClassComponent,
    ExpandableTextComponent,
    FactListComponent,
    FailedListComponent,
    FileTypeIconComponent,
    FloatingActionPanelComponent,
    ForwardButtonComponent,
    I18nKeyV2Pipe,
    ReadmoreHeadComponent,
    TextPlaceholderComponent,
  ],
  templateUrl: './course-catalog-classroom-readmore.component.html',
  styleUrl: './course-catalog-classroom-readmore.component.scss',
})
export class CourseCatalogClassroomReadmoreComponent {
  protected readonly store = inject(Store);
  private readonly router = inject(Router);
  private readonly params$ = inject(ActivatedRoute).params;
  /**
   * The params of a route have a value as soon as they are subscribed to, so `requireSync` holds
   * and the signal needn't allow for undefined.
   */
  private readonly params = toSignal(this.params$, { requireSync: true });
  private readonly isHandheld = this.store.selectSignal(selectIsPhoneTabletOrApp);

  protected readonly course = this.store.selectSignal(data.selectCatalogueCourse);
  /** It needn't wait for the course. */
  protected readonly imageUrl = computed(() => billboardImageOf(this.params()));
  protected readonly failure = this.store.selectSignal(data.selectCatalogueCourseFailure);
  /**
   * A failure ends the loading as well, or the page would go on waiting after a refused request.
   */
  protected readonly isLoading = computed(() => !this.course() && !this.failure());
  protected readonly fields = computed(
    () => this.course()?.fields.filter(({ content }) => content) ?? [],
  );
  /**
   * Compared with true, so a course that isn't there yet and a missing setting both count as no.
   */
  protected readonly canPrint = computed(
    () => !this.isHandheld() && this.course()?.printCoursePdfEnabled === true,
  );

  protected readonly selectedClass = this.store.selectSignal(data.selectSelectedClass);
  private readonly multipleIsEnabled = this.store.selectSignal(
    data.selectMultipleRegistrationEnabled,
  );
  private readonly detailsAreLoading = this.store.selectSignal(
    data.selectRegistrationDetailsLoading,
  );
  /** The details may yet say that everybody has to register for themselves. */
  protected readonly canSignUpOthers = computed(
    () => this.multipleIsEnabled() && !this.detailsAreLoading(),
  );
  /** The one that was chosen. Where there is only one, nobody has to choose it. */
  private readonly classId = computed(() => {
    // A list with just class 7 gives `only` and no others, so the id is 7. With 7 and 8 there are
    // others, and with no classes there is no `only`; both then depend on `selectedClass`, and
    // give undefined while nothing is selected.
    const [only, ...others] = this.course()?.classes ?? [];
    return only && !others.length ? only.id : this.selectedClass()?.id;
  });

  /**
   * `takeUntilDestroyed` and `effect` find the component's lifetime through injection, so they are
   * called here and not in a later method.
   */
  constructor() {
    // The page stays when the address leads on to another course.
    this.params$
      .pipe(takeUntilDestroyed())
      .subscribe(({ classid }) =>
        this.store.dispatch(getCatalogCourse({ classid: Number(classid) })),
      );
    // `classId` passes on only a different number, so choosing the same class again, or getting a
    // new object for it, doesn't ask for the details once more.
    effect(() => {
      const classId = this.classId();
      if (classId === undefined) return;
      // Signals read while the actions are handled would otherwise become dependencies and run the
      // effect again. Only `classId` is to start it.
      untracked(() => {
        // For a class people picked this repeats the id already set; for the only class of a
        // course it is what selects it. It has to come before the next action, which carries no id
        // and goes by the selection.
        this.onClassPicked(classId);
        this.store.dispatch(getRegistrationDetailsOfSelectedClass());
      });
    });
  }

  protected onClassPicked(classId: number): void {
    this.store.dispatch(setSelectedClassId({ classId }));
  }

  /**
   * Call it only once a class is selected: the `!` merely quiets the type check, and without a
   * class reading `id` throws. The two ids are easily confused. With 30 in the address and class 2
   * chosen, `courseClassClassId` is 30 and `courseClassId` is 2.
   */
  protected onSignupClicked(signupType: data.SignupType): void {
    this.store.dispatch(
      registerStart({
        signupType,
        courseClassClassId: Number(this.params()['classid']),
        courseClassId: this.selectedClass()!.id,
      }),
    );
  }

  protected onGotoLocationForSession(session: data.CourseClassSession): void {
    const { name, address, postalcode, city } = session;
    // Missing parts are dropped before each join, so they leave no stray space or blank line. With
    // 'BS1' and 'Bristol' the town is 'BS1 Bristol'; without a postal code it is just 'Bristol',
    // and a missing address leaves two lines.
    const town = [postalcode, city].filter(Boolean).join(' ');
    const location = [name, address, town].filter(Boolean).join('\n');
    this.store.dispatch(openMapsOnLocation({ location }));
  }

  protected onPrintCourseDescription(): void {
    // Dispatched before the navigation, which leads away from this page.
    this.store.dispatch(setLaunchedViaFrontendV2());
    void this.router.navigate(
      ['viewdesktoppdfbyfileid', this.params()['classid'], 'v2classroomreadmore'],
      { queryParams: { preview: 'true' } },
    );
  }
}
