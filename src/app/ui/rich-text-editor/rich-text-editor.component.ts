import { Component, computed, input, output } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { EditorComponent, HUGERTE_SCRIPT_SRC } from '@hugerte/hugerte-angular';
import { EDITOR_SCRIPT, tinySettingsNoImage } from './editor-settings';

/**
 * Edits an HTML text. Its code is loaded when the first one is shown. It tells of a change as soon
 * as the focus leaves the text, so that a click on a button beside it finds the change made.
 */
@Component({
  selector: 'vl-rich-text-editor',
  imports: [EditorComponent, FormsModule],
  providers: [{ provide: HUGERTE_SCRIPT_SRC, useValue: EDITOR_SCRIPT }],
  template: `
    @defer (on immediate) {
      <editor
        [init]="settings()"
        [ngModel]="html()"
        (onFocusOut)="report($event.editor.getContent())"
      />
    }
  `,
  host: { '[style.min-height.px]': 'height()' },
  styles: `
    :host {
      display: block;
    }
  `,
})
export class RichTextEditorComponent {
  readonly html = input.required<string>();
  /** In pixels. */
  readonly height = input(300);
  /** What the text is about, for those who can't see it. */
  readonly label = input('');
  readonly htmlChange = output<string>();

  protected readonly settings = computed(() => ({
    ...tinySettingsNoImage(this.height()),
    iframe_aria_text: this.label(),
  }));

  protected report(html: string): void {
    if (html !== this.html()) this.htmlChange.emit(html);
  }
}
