/*
 * Uploads a picture and inserts an image that refers to it into a HugeRTE editor. The two public
 * methods differ in how they get the picture, and both hand their upload as a function to one
 * private method. That method frames it with a begin and an end event, shows the progress and
 * handles failures.
 */
import { inject, Service } from '@angular/core';
import { pickPicture } from '@app/core/bridge/camera';
import { ImageSourceType } from '@app/core/bridge/phone-plugins';
import { DeviceDiscoveryService } from '@app/core/device/device-discovery.service';
import { EventsService } from '@app/core/events/events.service';
import { Log } from '@app/core/events/log';
import { HelperService } from '@app/core/files/helper.service';
import { FailureNotice } from '@app/core/requests/failure-notice.service';
import { CoreWebServices } from '@app/core/server/core-web-services';
import type { Editor } from 'hugerte';

/** Where the pictures of an editor go, and how large the phone makes them. */
export interface ImageUploadProvider {
  getWebserviceUploadPath(): string;
  getTargetWidth(): number;
  getTargetHeight(): number;
}

/** Puts pictures into an editor's text. The server keeps each one, and the text refers to it. */
@Service()
export class EditorImages {
  private readonly device = inject(DeviceDiscoveryService);
  private readonly events = inject(EventsService);
  private readonly failureNotice = inject(FailureNotice);
  private readonly helper = inject(HelperService);
  private readonly log = inject(Log);
  private readonly web = inject(CoreWebServices);

  /** A picture that the user has. */
  async userInsertImage(editor: Editor, provider: ImageUploadProvider): Promise<void> {
    // In the iOS app the library takes the same way as the camera, so the provider's target sizes
    // apply. The file picked below is uploaded without them.
    if (this.device.deviceIsApp() && this.device.deviceIsIOS()) {
      return this.userInsertPicture(editor, provider, ImageSourceType.PHOTOLIBRARY);
    }
    const form = new FormData();
    try {
      form.append('file', await pickPicture());
    } catch {
      // No event has gone out and no progress shows yet, so there is nothing to undo.
      return;
    }
    await this.insert(editor, () =>
      this.helper.uploadFile(form, provider.getWebserviceUploadPath()),
    );
  }

  /** A new picture. */
  userInsertPicture(
    editor: Editor,
    provider: ImageUploadProvider,
    source = ImageSourceType.CAMERA,
  ): Promise<void> {
    return this.insert(editor, () =>
      this.helper.uploadImage(provider.getWebserviceUploadPath(), source, {
        targetWidth: provider.getTargetWidth(),
        targetHeight: provider.getTargetHeight(),
      }),
    );
  }

  /**
   * Takes a function rather than a promise, so that the upload starts only after the begin event
   * and the progress display.
   */
  private async insert(editor: Editor, upload: () => Promise<string | undefined>): Promise<void> {
    this.events.broadcast('tinyIsInsertingImage');
    this.failureNotice.withdraw();
    editor.setProgressState(true);
    try {
      // Hides the progress after success and failure alike, and passes the path or the error on
      // unchanged.
      const path = await upload().finally(() => editor.removed || editor.setProgressState(false));
      // The user may have left the screen meanwhile.
      if (!path || editor.removed) return;
      editor.focus();
      // The path brings its own slash: "/1.jpg" ends up as "/vfs/1.jpg" behind the prefix.
      const src = `${this.web.cwsUrlPrefix}/vfs${path}`;
      editor.insertContent(editor.dom.createHTML('img', { src, alt: '' }));
    } catch (failure) {
      this.log.error('No picture came into the text', failure);
      if (!editor.removed) void this.failureNotice.tell(failure);
    } finally {
      // Also reached by the early return and after a failure, so a listener that waits for the end
      // is never left hanging.
      this.events.broadcast('tinyDoneInsertingImage');
    }
  }
}
