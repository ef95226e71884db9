import { HttpClient } from '@angular/common/http';
import { inject, Injector, Service } from '@angular/core';
import { firstValueFrom, type Observable, switchMap, tap } from 'rxjs';
import { Camera } from '../bridge/camera';
import { PATIENCE_WITH_FILES, phoneAnswer } from '../bridge/phone-answer';
import { PhoneBridge } from '../bridge/phone-bridge';
import { ImageSourceType } from '../bridge/phone-plugins';
import { DeviceDiscoveryService } from '../device/device-discovery.service';
import { EventsService } from '../events/events.service';
import { Log } from '../events/log';
import { shouldPassFileThroughToInAppBrowser, toMimeType } from './mime-types';
import { openableAddress, OutsideAddressOpener } from './outside-address';

/** The window in which Android shows what it has no application for. */
const VIEWER_FEATURES =
  'location=no,toolbar=yes,footer=yes,hardwareback=no,allowInlineMediaPlayback=yes,closebuttoncolor=#ffffff';

/** The file opener's word for a type of file that the phone has no application for. */
const NO_APPLICATION = 9;

/** Opens, fetches and sends files, each in the way of the device at hand. */
@Service()
export class HelperService {
  private readonly bridge = inject(PhoneBridge);
  private readonly camera = inject(Camera);
  private readonly device = inject(DeviceDiscoveryService);
  private readonly events = inject(EventsService);
  private readonly http = inject(HttpClient);
  private readonly injector = inject(Injector);
  private readonly log = inject(Log);
  private readonly outside = inject(OutsideAddressOpener);

  /** The addresses of files that are on their way. */
  private readonly opening = new Set<string>();

  /**
   * Shows a file. Give its extension where the address doesn't end in one, and its title where the
   * address doesn't hold its name. Android's web view can show few types itself, so there the file goes
   * to the application that can; entries for a calendar do so on every phone.
   */
  async openFile(address: string, extension?: string, title?: string): Promise<void> {
    const name = fileName(address);
    const fileExtension = (extension || name.replace(/.*\./, '')).toLowerCase();
    const type = toMimeType(fileExtension);
    const isForApplication = this.device.deviceIsAndroid() || type === 'text/calendar';
    if (!this.bridge.plugins.fileOpener || !isForApplication) {
      this.outside.open(address, '_blank');
      return;
    }
    const source = openableAddress(address);
    if (!source || shouldPassFileThroughToInAppBrowser(fileExtension))
      this.outside.open(address, '_blank', VIEWER_FEATURES);
    else await this.openInApplication(source, withExtension(title || name, fileExtension), type);
  }

  /** Shows a page outside the app: in the phone's own browser, or in another window. @public */
  openUrl(address: string): void {
    this.outside.open(address, '_system');
  }

  /**
   * Keeps a PDF in the phone app and emits its address there. The phone holds one at a time: the
   * next download takes its place.
   */
  downloadFile(address: string): Observable<string> {
    return this.download(address, 'file.pdf', 'application/pdf').pipe(
      tap({ error: (failure) => this.log.error('downloadFile()', failure) }),
    );
  }

  /** Sends a new picture, or one of the user's, to the server. Nothing when there is no picture. */
  async uploadImage(
    uploadAddress: string,
    source = ImageSourceType.CAMERA,
    size = { targetWidth: 1024, targetHeight: 576 },
  ): Promise<string | undefined> {
    let picture: File;
    try {
      picture = await this.camera.takePicture({
        ...size,
        sourceType: source,
        encoding: 'jpeg',
        quality: 100,
        correctOrientation: true,
      });
    } catch (failure) {
      this.log.error('getPicture::err()', failure);
      return undefined;
    }
    return this.readFile(picture, uploadAddress);
  }

  /** Sends a file that the phone gave, and gives its path on the server. */
  readFile(file: File, uploadAddress: string): Promise<string> {
    const form = new FormData();
    // The server's form for files of a phone has this field, with this text.
    form.append('name', 'Hello');
    form.append('file', file);
    return this.uploadFile(form, uploadAddress);
  }

  /** The path that the server gives to the file. */
  async uploadFile(form: FormData, uploadAddress: string): Promise<string> {
    const answer = await firstValueFrom(
      this.http.post(uploadAddress, form, { responseType: 'text' }),
    );
    // Some of the server's addresses answer with the bare path, others with a JSON text.
    return answer.startsWith('"') ? (JSON.parse(answer) as string) : answer;
  }

  private async openInApplication(address: string, name: string, type: string): Promise<void> {
    if (this.opening.has(address)) return;
    this.opening.add(address);
    const { LazySnackBar } = await import('../view/lazy-snack-bar');
    const notices = this.injector.get(LazySnackBar);
    void notices.open(`${name} …`);
    try {
      const file = await firstValueFrom(this.download(address, name, type));
      await this.bridge.plugins.fileOpener!.open(file, type);
      notices.dismiss();
    } catch (failure) {
      this.log.error('error opening file ', failure);
      const { status } = (failure ?? {}) as { status?: number };
      if (status === NO_APPLICATION) this.events.broadcast('noFileTypeHandlerDialogNotification');
      const { FailureNotice } = await import('../requests/failure-notice.service');
      void this.injector.get(FailureNotice).tell(failure, reasonFor(failure));
    } finally {
      this.opening.delete(address);
    }
  }

  private download(address: string, name: string, type: string): Observable<string> {
    return this.http
      .get(address, { responseType: 'blob' })
      .pipe(switchMap((content) => this.keep(name, new Blob([content], { type }))));
  }

  private async keep(name: string, content: Blob): Promise<string> {
    const { fileSystem } = this.bridge.plugins;
    try {
      return await phoneAnswer(fileSystem!.write(name, content), PATIENCE_WITH_FILES);
    } catch (cause) {
      throw new FileNotKept('The phone has not kept a file', { cause });
    }
  }
}

class FileNotKept extends Error {}

/** The key of the text that says why a file can't be opened, as far as that's known. */
function reasonFor(failure: unknown): string | undefined {
  if (failure instanceof FileNotKept) return 'core::file_not_stored';
  const { status } = (failure ?? {}) as { status?: number };
  if (status === NO_APPLICATION) return 'core::file_without_app';
  return status === 404 || status === 410 ? 'core::file_gone' : undefined;
}

/** The last part of the address without its query, fit to name a file. */
const fileName = (address: string) =>
  address
    .replace(/.*\//, '')
    .replace(/ |%20/g, '_')
    .replace(/(?!^)\?.*/, '');

/** As a file that the phone can tell by its name. */
const withExtension = (name: string, extension: string) =>
  (name.toLowerCase().endsWith(`.${extension}`) ? name : `${name}.${extension}`).replace(
    /[\s/\\:*?"<>|]+/g,
    '_',
  );
