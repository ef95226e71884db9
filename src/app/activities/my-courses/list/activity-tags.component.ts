/*
 * Shows a column of tag buttons and tells the parent which one was pressed. It keeps no choice of
 * its own: the pressed look comes from the selected id that the parent passes in, so a press
 * changes nothing here until the parent answers with a new id. Undefined means all tags, both in
 * the input and in the output.
 */
import { Component, computed, input, output } from '@angular/core';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { SafePipe } from '@app/core/view/safe.pipe';
import { CasingPolicyPipe } from '@app/core/view/text.pipes';
import type { ActivityTag } from '../../data';

/** Companies hide a tag from the column by this title. */
const BLANK = '&#160;';

/** The tags beside a list of activities, of which the user may choose one. */
@Component({
  selector: 'vl-activity-tags',
  imports: [CasingPolicyPipe, I18nKeyPipe, SafePipe],
  template: `
    <h2>{{ 'activities::show_tags' | i18nkey | casingpolicy }}:</h2>
    @if (hasAll()) {
      <button
        type="button"
        [attr.aria-pressed]="selectedId() === undefined"
        (click)="selected.emit(undefined)"
      >
        {{ 'activities::all_tags' | i18nkey | casingpolicy }}
      </button>
    }
    @for (tag of shown(); track tag.id) {
      <button
        type="button"
        [attr.aria-pressed]="selectedId() === tag.id"
        [innerHTML]="tag.title | safe: 'html'"
        (click)="selected.emit(selectedId() === tag.id ? undefined : tag.id)"
      ></button>
    }
  `,
  styles: `
    :host {
      display: block;
    }

    h2 {
      margin: 0 0 8px;
      font-size: 14px;
    }

    button {
      display: block;
      width: 100%;
      min-height: 36px;
      padding: 6px 12px;
      border: 0;
      border-left: 3px solid transparent;
      background: none;
      color: inherit;
      font: inherit;
      text-align: left;
      overflow-wrap: anywhere;
      cursor: pointer;
    }

    button:hover {
      background: var(--mat-sys-surface-variant);
    }

    button:focus-visible {
      outline: 2px solid var(--mat-sys-primary);
      outline-offset: -2px;
    }

    [aria-pressed='true'] {
      border-color: var(--mat-sys-primary);
      background: var(--mat-sys-secondary-container);
      font-weight: bold;
    }
  `,
})
export class ActivityTagsComponent {
  /**
   * The buttons keep the order of this list and are tracked by id, so the ids have to differ.
   */
  readonly tags = input.required<readonly ActivityTag[]>();
  /** Whether there is a choice at all. */
  readonly hasAll = input(true);
  /**
   * While it's undefined, the button for all tags is the pressed one. With 5, the button of tag 5
   * is pressed, and another press on it sends undefined.
   */
  readonly selectedId = input<number>();
  /** A press on the selected tag selects all again. */
  readonly selected = output<number | undefined>();

  /**
   * Compares the whole title with the entity as it's written, before any HTML is parsed. A title
   * that has more text beside it stays. This only leaves out the button; the parent's own list
   * keeps the tag.
   */
  protected readonly shown = computed(() => this.tags().filter(({ title }) => title !== BLANK));
}
