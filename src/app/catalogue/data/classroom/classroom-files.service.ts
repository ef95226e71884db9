/*
 * Works out the address or reader route for a class's documents and hands it to whatever can show
 * it on this device. A PDF among the materials or programmes goes through readPdf to a route of
 * the app. Other files, and the diploma, become platform addresses that showFile passes to the
 * Android file helper or to openBesideApp. The booking, the current URL and two of the addresses
 * are store signals, read at the moment of the call.
 */
import { inject, Service } from '@angular/core';
import { type Params, Router } from '@angular/router';
import { selectActivityCalendarUrl, selectActivityCourseDetailsUrl } from '@app/activities/data';
import { DeviceDiscoveryService } from '@app/core/device/device-discovery.service';
import { EventsService } from '@app/core/events/events.service';
import { HelperService } from '@app/core/files/helper.service';
import { OutsideAddressOpener } from '@app/core/files/outside-address';
import { selectUrl } from '@app/core/navigation/router.selectors';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { Store } from '@ngrx/store';
import type { CourseMaterial, CourseProgramme } from './classroom';
import { selectClassroomBooking } from './classroom-readmore.selectors';

const DOWNLOADS =
  '/servlet/com.brenlow.velmora.core.vfs.servlets.VFSDownloadServlet?path=/zoruzazozirudav';
const DIPLOMA =
  '/servlet/com.brenlow.velmora.zoruzazozirudav.servlets.CertificateServlet?registrationsessionid=';
const PHONE_BROWSER =
  'footer=yes,closebuttoncaption=Done,location=no,toolbar=yes,hardwareback=yes,allowInlineMediaPlayback=yes';

/** Opens the files and pages that belong to a booked class, each where it can be read. */
@Service()
export class ClassroomFilesService {
  private readonly coreWebServices = inject(CoreWebServices);
  private readonly device = inject(DeviceDiscoveryService);
  private readonly events = inject(EventsService);
  private readonly helper = inject(HelperService);
  private readonly opener = inject(OutsideAddressOpener);
  private readonly router = inject(Router);
  private readonly store = inject(Store);
  private readonly url = this.store.selectSignal(selectUrl);
  private readonly booking = this.store.selectSignal(selectClassroomBooking);
  private readonly courseDetails = this.store.selectSignal(selectActivityCourseDetailsUrl);
  private readonly calendar = this.store.selectSignal(selectActivityCalendarUrl);

  openCourseDescription(): void {
    this.openBesideApp(this.platformUrl(this.courseDetails()));
  }

  /** The phone's calendar takes it over. */
  openCalendar(): void {
    void this.helper.openFile(this.platformUrl(this.calendar()), 'ics');
  }

  /**
   * The path has no file name to take an extension from, so 'pdf' is given outright. Registration
   * 42 ends the address in '=42&attachment=true'.
   */
  openDiploma(registrationId: number): void {
    this.showFile(`${DIPLOMA}${registrationId}&attachment=true`, 'pdf');
  }

  /**
   * The way back travels as return_route here but as returnUrl in openFile, so the two names have
   * to be kept apart.
   */
  openParticipantList(sessionId: number): void {
    this.readPdf(
      this.device.deviceIsPhone() ? 'viewparticipantpdf' : 'viewparticipantpdfdesktop',
      [sessionId],
      { return_route: this.url() },
    );
  }

  /**
   * No session id comes with a material, so 0 is passed: file 9 of course 7 with origin
   * COURSECLASS is read as '9||0' if it is a PDF, or else fetched from 'courseclass/7/material'.
   */
  openMaterial({ fileId, filename, origin, courseId }: CourseMaterial): void {
    const folder = origin === 'COURSECLASS' ? 'courseclass' : 'courses';
    this.openFile(filename, fileId, 0, `${folder}/${courseId}/material`);
  }

  openProgramme({ id, filename }: CourseProgramme, sessionId: number): void {
    this.openFile(filename, id, sessionId, `courseclasssession/${sessionId}`);
  }

  /** In the phone app the user comes back by closing the page. */
  openBesideApp(address: string): void {
    if (!this.device.deviceIsApp()) this.opener.open(address);
    else {
      // The leading comma joins the colour to the end of the option list.
      const color = this.device.deviceIsIOS() ? ',closebuttoncolor=#ffffff' : '';
      this.opener.open(address, '_blank', `${PHONE_BROWSER}${color}`);
    }
  }

  private openFile(filename: string, fileId: number, sessionId: number, folder: string): void {
    // The test minds upper and lower case: 'plan.pdf' goes to the reader, 'plan.PDF' takes the
    // other branch.
    if (filename.endsWith('.pdf')) {
      // Without a booking both ids are undefined, and Angular's router leaves undefined query
      // parameters out of the address.
      const { classid, instanceid } = this.booking() ?? {};
      this.readPdf(
        this.device.deviceIsPhone() ? 'viewpdfbyfileid' : 'viewdesktoppdfbyfileid',
        [`${fileId}||${sessionId}`, 'classroom'],
        { classid, instanceid, returnUrl: this.url() },
      );
    } else {
      // Encoding keeps a slash, '?' or '#' in the name from changing the address. The extension is
      // what follows the last dot: 'a.b.docx' gives 'docx', and a name with no dot gives itself.
      this.showFile(
        `${DOWNLOADS}/${folder}/${encodeURIComponent(filename)}`,
        filename.replace(/.*\./, ''),
        filename,
      );
    }
  }

  /** The browser inside an Android app shows no documents. */
  private showFile(path: string, extension: string, name?: string): void {
    const address = this.platformUrl(path);
    if (this.device.deviceIsAndroid()) void this.helper.openFile(address, extension, name);
    else this.openBesideApp(address);
  }

  private platformUrl(path: string): string {
    return `${this.coreWebServices.cwsUrlPrefix}${path}`;
  }

  private readPdf(reader: string, document: (string | number)[], queryParams: Params): void {
    // Both events go out before the navigation starts; on other devices the reader opens without
    // them.
    if (this.device.deviceIsPhone()) {
      this.events.broadcast('adjustLayoutForPdfViewerStartedNotification', { paddingTop: 0 });
      this.events.broadcast('pdfStartedLoading');
    }
    void this.router.navigate([reader, ...document], { queryParams });
  }
}
