/*
 * Switches a list of activities between two layouts with one button, whose icon and text name the
 * layout that a press leads to. The layout is a two-way model, so a press sets it here and tells
 * the parent as well.
 */
import { Component, computed, model } from '@angular/core';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { CasingPolicyPipe } from '@app/core/view/text.pipes';

export type ListLayout = 'list' | 'grid';

/** Offers the layout of a list of activities that it doesn't have. */
@Component({
  selector: 'vl-layout-button',
  imports: [CasingPolicyPipe, I18nKeyPipe],
  template: `
    <button type="button" class="btn btn-default" (click)="layout.set(other())">
      <span class="material-icons" aria-hidden="true">{{
        other() === 'list' ? 'view_list' : 'grid_view'
      }}</span>
      {{
        (other() === 'list' ? 'activities::view_list' : 'activities::view_grid')
          | i18nkey
          | casingpolicy
      }}
    </button>
  `,
})
export class LayoutButtonComponent {
  readonly layout = model.required<ListLayout>();
  /**
   * With 'grid' it's 'list', and the other way round, so two presses lead back to the start.
   */
  protected readonly other = computed((): ListLayout =>
    this.layout() === 'grid' ? 'list' : 'grid',
  );
}
