/*
 * Offers camera and library as two buttons in a bottom sheet and hands the chosen one back as the
 * sheet's result. The function at the end opens the sheet and returns an observable; a tap
 * dismisses the sheet with its method, which that observable emits once before it completes.
 */
import { Component, inject } from '@angular/core';
import { type MatBottomSheet, MatBottomSheetRef } from '@angular/material/bottom-sheet';
import { MatActionList, MatListItem, MatListItemIcon } from '@angular/material/list';
import type { Observable } from 'rxjs';

/**
 * Both values are truthy, so a caller can tell a choice from a sheet that was left with a plain
 * `!method`.
 */
export enum AddImageOnMobileMethodEnum {
  CAMERA = 'CAMERA',
  LIBRARY = 'LIBRARY',
}

/** Asks where a picture should come from, and closes with the answer. */
@Component({
  selector: 'vl-add-image-on-mobile-sheet',
  imports: [MatActionList, MatListItem, MatListItemIcon],
  template: `
    <mat-action-list>
      <button mat-list-item (click)="chooseMethodToAddImage($event, methods.CAMERA)">
        <span matListItemIcon class="material-icons" aria-hidden="true">camera</span>
        Camera
      </button>
      <button mat-list-item (click)="chooseMethodToAddImage($event, methods.LIBRARY)">
        <span matListItemIcon class="material-icons" aria-hidden="true">image</span>
        Library
      </button>
    </mat-action-list>
  `,
  styles: `
    :host {
      display: block;
      padding-bottom: env(safe-area-inset-bottom);
    }
  `,
})
export class AddImageOnMobileSheetComponent {
  /**
   * The second type argument is the type of the result: it keeps `dismiss` to a method of the
   * enum, or nothing.
   */
  private readonly sheet =
    inject<MatBottomSheetRef<AddImageOnMobileSheetComponent, AddImageOnMobileMethodEnum>>(
      MatBottomSheetRef,
    );
  /**
   * A template sees the members of its class but not the module's names, so the enum needs a
   * field.
   */
  protected readonly methods = AddImageOnMobileMethodEnum;

  protected chooseMethodToAddImage(event: Event, method: AddImageOnMobileMethodEnum): void {
    event.preventDefault();
    this.sheet.dismiss(method);
  }
}

/** Gives the user's choice, or nothing when they left the sheet without one. */
export const askWherePictureComesFrom = (
  sheets: MatBottomSheet,
): Observable<AddImageOnMobileMethodEnum | undefined> =>
  sheets.open(AddImageOnMobileSheetComponent, { ariaLabel: 'Change picture' }).afterDismissed();
