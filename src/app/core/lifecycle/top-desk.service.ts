/*
 * Removes the chat's container from the page unless isChatOffered says yes.
 */
import { inject, Service } from '@angular/core';
import { Store } from '@ngrx/store';
import { firstValueFrom } from 'rxjs';
import { selectIsPhoneTabletOrApp } from '../device/device.selectors';
import { Log } from '../events/log';
import { CoreWebServices } from '../server/core-web-services';
import { Platform } from '../server/platform';

/** Keeps the service desk's chat on the page only for those who may use it, on a desktop browser. */
@Service()
export class TopDeskService {
  private readonly coreWebServices = inject(CoreWebServices);
  private readonly log = inject(Log);
  private readonly platform = inject(Platform);
  private readonly store = inject(Store);

  async handleTopDeskChatFunction(): Promise<void> {
    try {
      // A check that fails throws past the removal, so the chat then stays and the error is only
      // logged.
      if (await this.isChatOffered()) return;
      document.querySelector('.td-native-chat-container')?.remove();
    } catch (error) {
      this.log.error('error', error);
    }
  }

  /**
   * The conditions run one after another, and the first that isn't met ends the check: a phone or
   * tablet causes no request for the token, and without a token the server isn't asked about the
   * group.
   */
  private async isChatOffered(): Promise<boolean> {
    if (await firstValueFrom(this.store.select(selectIsPhoneTabletOrApp))) return false;
    const token = await this.coreWebServices.getWsProperty('context', 'core.topdesk.chatToken');
    if (!token.value) return false;
    return firstValueFrom(this.platform.get<boolean>('/core/group/topdesk/enabled'));
  }
}
