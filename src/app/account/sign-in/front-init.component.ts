import { Component, inject } from '@angular/core';
import { AppService } from '@app/core/services/app.service';

/** Leads to the user's front page, wherever the server has it. */
@Component({ template: '' })
export class FrontInitComponent {
  constructor() {
    void inject(AppService).navigateToFront();
  }
}
