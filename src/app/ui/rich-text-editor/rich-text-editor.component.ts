import { Component, computed, ElementRef, inject, input, output } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { EventsService } from '@app/core/events/events.service';
import { EditorComponent, HUGERTE_SCRIPT_SRC } from '@hugerte/hugerte-angular';
import type { Editor } from 'hugerte';
import { cleanContainedHtml } from '@app/core/files/html-cleaner';
import { addImageButtons, addSpeechToTextButtons } from './editor-buttons';
import { EditorImages, type ImageUploadProvider } from './editor-images';
import {
  EDITOR_SCRIPT,
  type EditorOptions,
  type EditorSettings,
  tinySettingsNoImage,
  tinySettingsWithImage,
} from './editor-settings';
import { raiseEditorDialogs } from './raise-editor-dialogs';

/**
 * Edits an HTML text, and tells of each change. Its code is loaded when the first one is shown. Whoever
 * shows it keeps what is typed: by `Drafts`, or by `keepTyped`, which hears of it.
 */
@Component({
  selector: 'vl-rich-text-editor',
  imports: [EditorComponent, FormsModule],
  providers: [{ provide: HUGERTE_SCRIPT_SRC, useValue: EDITOR_SCRIPT }],
  template: `
    @defer (on immediate) {
      <!-- Without a network, some of the events that nobody needs would throw. -->
      <editor
        [allowedEvents]="[]"
        [init]="settings()"
        [ngModel]="text()"
        (ngModelChange)="report($event)"
      />
    }
  `,
  host: { '[style.min-height.px]': 'height()', '(keydown.escape)': '$event.stopPropagation()' },
  styles: `
    :host {
      display: block;
      border-radius: 10px;
      background: #fff;
    }

    /* It holds the markup, and shows once the editor is gone while its form still fades. */
    :host ::ng-deep editor > textarea {
      visibility: hidden !important;
    }
  `,
})
export class RichTextEditorComponent {
  readonly html = input.required<string>();
  /** In pixels. */
  readonly height = input(300);
  /** What the text is about, for those who can't see it. */
  readonly label = input('');
  readonly autoFocus = input(false);
  /** Where pictures go. With it, the text may also hold links and films. */
  readonly images = input<ImageUploadProvider>();
  readonly options = input<EditorOptions>();
  readonly htmlChange = output<string>();

  private readonly editorImages = inject(EditorImages);
  private readonly events = inject(EventsService);
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  /** Somebody else may have written it. What comes back from the editor itself would move the caret. */
  protected readonly text = computed(() => {
    const html = this.html();
    return html === this.reported ? html : cleanContainedHtml(html);
  });
  private reported?: string;

  protected readonly settings = computed<EditorSettings>(() => ({
    ...(this.images()
      ? tinySettingsWithImage(this.height())
      : tinySettingsNoImage(this.height(), this.options(), this.autoFocus())),
    // The editor writes it into the HTML of its text area as it is.
    iframe_aria_text: this.label().replaceAll('&', '&amp;').replaceAll('"', '&quot;'),
    setup: (editor: Editor) => this.setUp(editor),
  }));

  private isOpen = false;

  protected report(html: string): void {
    // When it opens, it tells how it would have written the text itself.
    if (!this.isOpen) return;
    this.reported = html;
    if (html !== this.html()) this.htmlChange.emit(html);
  }

  private setUp(editor: Editor): void {
    // Once the page has gone, the editor's parts would ask a frame without a window for the selection. In
    // Firefox that throws, and the next page never comes.
    editor.on('NodeChange', (event) => {
      if (!this.host.isConnected) event.stopImmediatePropagation();
    });
    editor.on('init', () => {
      this.isOpen = true;
      raiseEditorDialogs();
    });
    // The text stands in a frame, and whoever keeps what is typed around it wouldn't hear of it.
    editor.on('dirty', () => this.host.dispatchEvent(new Event('input', { bubbles: true })));
    addSpeechToTextButtons(editor, () => this.events.broadcast('userRequestedSpeectToTextDialog'));
    const provider = this.images();
    if (!provider) return;
    addImageButtons(
      editor,
      () => void this.editorImages.userInsertImage(editor, provider),
      () => void this.editorImages.userInsertPicture(editor, provider),
    );
  }
}
