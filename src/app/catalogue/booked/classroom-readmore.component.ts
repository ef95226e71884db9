/*
 * Shows a booked classroom course from what the store holds, and keeps no state of its own.
 * Loading reads the booking from the route and dispatches one action for each thing the page
 * needs; the results come back through the signals selected here. Clicks take the same way: a
 * handler only dispatches, and the page changes when the store does. The selected tab decides
 * which module is shown.
 */
import { AsyncPipe } from '@angular/common';
import { Component, computed } from '@angular/core';
import {
  ActivityReadmoreBaseComponent,
  ReadmoreHeadComponent,
  TextPlaceholderComponent,
} from '@app/activities/readmore';
import { selectIsPhoneTabletOrApp } from '@app/core/device/device.selectors';
import { setLaunchedViaFrontendV2 } from '@app/core/session/front-end-env.actions';
import { I18nKeyV2Pipe } from '@app/core/view/i18nkeyv2.pipe';
import { SafePipe } from '@app/core/view/safe.pipe';
import { FactListComponent } from '@app/ui/fact-list.component';
import { FailedListComponent } from '@app/ui/failed-list.component';
import { FileTypeIconComponent } from '@app/ui/file-type/file-type-icon.component';
import { ActionButtonComponent } from '@app/ui/kit/action-button.component';
import { AppMenuItemComponent } from '@app/ui/kit/app-menu-item.component';
import { ForwardButtonComponent } from '@app/ui/kit/forward-button.component';
import { TabSelectorComponent } from '@app/ui/tab-selector/tab-selector.component';
import * as data from '../data';
import * as actions from '../data/classroom/classroom-readmore.actions';
import { FileRowsComponent } from './file-rows.component';
import { FileTypeIconICalComponent } from './file-type-icon-ical.component';
import { ClassroomModuleComponent } from './module/classroom-module.component';

/**
 * A classroom course for which the learner is registered: what it's about, what there is to read, and
 * its modules, each with a tab of its own.
 */
@Component({
  imports: [
    ActionButtonComponent,
    AppMenuItemComponent,
    AsyncPipe,
    ClassroomModuleComponent,
    FactListComponent,
    FailedListComponent,
    FileRowsComponent,
    FileTypeIconComponent,
    FileTypeIconICalComponent,
    ForwardButtonComponent,
    I18nKeyV2Pipe,
    ReadmoreHeadComponent,
    SafePipe,
    TabSelectorComponent,
    TextPlaceholderComponent,
  ],
  templateUrl: './classroom-readmore.component.html',
  styleUrl: './classroom-readmore.component.scss',
})
export class ClassroomReadmoreComponent extends ActivityReadmoreBaseComponent {
  private readonly isHandheld = this.store.selectSignal(selectIsPhoneTabletOrApp);
  private readonly canPrintPdf = this.store.selectSignal(data.selectIsPrintCoursePdfEnabled);

  protected readonly fields = this.store.selectSignal(data.selectClassroomCourseFields);
  protected readonly surveys = this.store.selectSignal(data.selectClassroomSurveys);
  /**
   * Both conditions must hold. Only an exact true counts as permission, so a value that is still
   * undefined leaves printing off.
   */
  protected readonly canPrint = computed(() => !this.isHandheld() && this.canPrintPdf() === true);
  protected readonly canSaveDates = this.store.selectSignal(data.selectIsDownloadICalEnabled);
  protected readonly materials = this.store.selectSignal(data.selectClassroomCourseMaterials);
  protected readonly materialsAreOpen = this.store.selectSignal(data.selectCourseMaterialsExpanded);

  protected readonly classroomFailure = this.store.selectSignal(data.selectClassroomFailure);
  private readonly modules = this.store.selectSignal(data.selectClassroomModules);
  protected readonly modulesAreLoading = this.store.selectSignal(
    data.selectClassroomModulesLoading,
  );
  protected readonly tabs = this.store.selectSignal(data.selectClassroomModuleTabs);
  private readonly selectedTabId = this.store.selectSignal(data.selectClassroomSelectedTabId);
  /**
   * Tabs are identified by text, the store by number: session 7 is "7" here, and onTabClicked
   * turns it back into 7.
   */
  protected readonly selectedTab = computed(() => String(this.selectedTabId()));
  /** The one whose tab is selected. One alone has no tab. */
  protected readonly module = computed(() => {
    // A single module is returned whatever tab id the store holds. With sessions 1 and 2 and tab 2
    // selected, the second is found. An empty list, or an id that matches no session, gives
    // undefined, so whoever reads this must cope with having no module.
    const modules = this.modules();
    return modules.length === 1
      ? modules[0]
      : modules.find(({ session }) => session.sessionId === this.selectedTabId());
  });

  /**
   * The base class loads its own part first; what is special to a classroom course is added after
   * it.
   */
  protected override load(): void {
    super.load();
    this.getClassroomData();
  }

  /**
   * Can be called again to repeat the requests, since it does nothing but dispatch.
   */
  protected getClassroomData(): void {
    // The signal is read once, on the spot, so the three requests below get the same booking. A
    // later change of the route isn't followed until this method runs again.
    const booking = this.store.selectSignal(data.selectRouteBooking)();
    this.store.dispatch(actions.getClassroomCourse({ booking }));
    this.store.dispatch(actions.getClassroomModules({ booking }));
    this.store.dispatch(actions.getClassroomSurveys({ booking }));
    // These three carry no booking. The answers about printing and the calendar file decide
    // whether canPrint and canSaveDates hold.
    this.store.dispatch(actions.getIsParticipantPdfAvailable());
    this.store.dispatch(actions.getIsPrintCoursePdfEnabled());
    this.store.dispatch(actions.getIsClassroomICalEnabled());
  }

  protected onSurveyClicked({ classid }: data.ClassroomSurvey): void {
    this.store.dispatch(actions.launchClassroomSurvey({ surveyClassid: classid }));
  }

  protected onPrintCoursePDF(): void {
    this.store.dispatch(actions.printCoursePdf());
  }

  protected onDownloadICal(): void {
    this.store.dispatch(actions.downloadICal());
  }

  /**
   * Only asks for the change: whether the materials are open is read back from the store through
   * materialsAreOpen.
   */
  protected onToggleCourseMaterialsContainer(): void {
    this.store.dispatch(actions.toggleCourseMaterials());
  }

  protected onClickCourseMaterial(material: data.CourseMaterial): void {
    // Goes first, so that the store already knows where the launch came from when the action that
    // opens the material is handled.
    this.store.dispatch(setLaunchedViaFrontendV2());
    this.store.dispatch(actions.openCourseMaterial({ material }));
  }

  protected onTabClicked(type: string): void {
    // The id must become a number again, because module compares it strictly with sessionId. Text
    // that is no number would become NaN, which equals no id, and with several modules none would
    // be shown.
    this.store.dispatch(actions.setClassroomTab({ selectedTabId: Number(type) }));
  }
}
