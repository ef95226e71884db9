import { Component } from '@angular/core';

/** Offers the phone app, or a newer version of it. Only for iOS and Android; load it lazily. */
@Component({ selector: 'app-update-redeem-and-download-modal', template: '' })
export class AppUpdateRedeemAndDownloadModalComponent {}
