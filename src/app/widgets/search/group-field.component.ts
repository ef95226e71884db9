/*
 * Turns typed text into the id of a picked group. Typing takes back the id and sets `query`, which
 * leads to a delayed search; picking a suggestion sets the id. On leaving, the field is emptied
 * unless an id is set, so text and `groupId` don't drift apart while the manager types.
 */
import { Component, input, model, signal } from '@angular/core';
import { MatAutocomplete, MatAutocompleteTrigger, MatOption } from '@angular/material/autocomplete';
import { MatFormField, MatHint, MatInput, MatLabel, MatSuffix } from '@angular/material/input';
import { reloadable } from '@app/core/requests/reloadable';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { SpinnerComponent } from '@app/ui/spinner.component';
import { defer, switchMap, timer } from 'rxjs';
import type { ManagedGroup } from './managed-group';

/** The id that stands for no group. */
export const NO_GROUP = -1;

/**
 * Counted in characters: "St" searches for nothing, "Sto" does.
 */
const SHORTEST_QUERY = 3;

/**
 * Suggests groups while the manager types. Only a group that was picked counts: what else stands in
 * the field is no group, and goes when the manager leaves it.
 *
 *     <vl-group-field label="Location" [search]="findGroups" [(groupId)]="groupid" />
 */
@Component({
  selector: 'vl-group-field',
  imports: [
    I18nKeyPipe,
    MatAutocomplete,
    MatAutocompleteTrigger,
    MatFormField,
    MatHint,
    MatInput,
    MatLabel,
    MatOption,
    MatSuffix,
    SpinnerComponent,
  ],
  template: `
    <mat-form-field subscriptSizing="dynamic">
      <mat-label>{{ label() }}</mat-label>
      <input
        #field
        matInput
        autocomplete="off"
        [matAutocomplete]="suggestions"
        (input)="onTyped(field.value)"
        (change)="onLeft(field)"
      />
      @if (query() && groups.isLoading()) {
        <vl-spinner matSuffix />
      }
      @if (groups.error()) {
        <mat-hint role="alert">
          {{ 'core::error' | i18nkey }}
          <button type="button" class="btn" (click)="groups.reload()">
            {{ 'core::try_again' | i18nkey }}
          </button>
        </mat-hint>
      }
      <mat-autocomplete
        #suggestions
        autoActiveFirstOption
        panelWidth="min(300px, 90vw)"
        [displayWith]="titleOf"
        (optionSelected)="groupId.set($event.option.value.id)"
      >
        @for (group of groups.value(); track group.id) {
          <mat-option [value]="group">{{ group.title }} ({{ group.deepusercount }})</mat-option>
        }
      </mat-autocomplete>
    </mat-form-field>
  `,
  styles: `
    :host {
      display: block;
      width: 220px;
      max-width: 100%;
    }

    mat-form-field {
      width: 100%;
    }

    vl-spinner {
      width: 20px;
      margin-right: 12px;
    }
  `,
})
export class GroupFieldComponent {
  readonly label = input.required<string | null>();
  readonly search = input.required<(title: string) => Promise<ManagedGroup[]>>();
  readonly groupId = model(NO_GROUP);

  /** What to suggest groups for, if anything. */
  protected readonly query = signal<string | undefined>(undefined);
  /**
   * The search starts only after half a second, so typing "Sto" and at once "Stor" asks for "Stor"
   * alone. `search` is read when the time is up, not when the title changes.
   */
  protected readonly groups = reloadable(
    (title) => timer(500).pipe(switchMap(() => defer(() => this.search()(title)))),
    this.query,
  );

  /**
   * What the field shows after a pick: "Stores", without the number of users that the option adds.
   */
  protected readonly titleOf = ({ title }: ManagedGroup): string => title;

  protected onTyped(text: string): void {
    // Any typing undoes the pick, even if it ends in the same title. The pick itself writes to the
    // field without an input event, so it doesn't come through here.
    this.groupId.set(NO_GROUP);
    this.query.set(text.length < SHORTEST_QUERY ? undefined : text);
  }

  protected onLeft(field: HTMLInputElement): void {
    // The browser's change event comes when the manager leaves an edited field. After a pick the
    // id is set, and the title stays.
    if (this.groupId() === NO_GROUP) field.value = '';
  }
}
