import { Component, computed, DestroyRef, ElementRef, inject, input, output } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { EventsService } from '@app/core/events/events.service';
import { EditorComponent, HUGERTE_SCRIPT_SRC } from '@hugerte/hugerte-angular';
import type { Editor } from 'hugerte';
import { cleanContainedHtml } from '@app/core/files/html-cleaner';
import { TypedTexts } from '@app/core/navigation/typed-texts.service';
import { keepTyped } from '@app/core/view/keep-typed';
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
        [ngModel]="text()"
        (onFocusOut)="report($event.editor.getContent())"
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
  /** On its way to the server, the text isn't lost when the user goes on to another page. */
  readonly isSent = input(false);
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

  private editor?: Editor;

  constructor() {
    const hasTyped = () => this.editor?.isDirty() === true;
    keepTyped(() => hasTyped() && !this.isSent());
    // What still waits for a network would be lost with the whole page.
    inject(DestroyRef).onDestroy(inject(TypedTexts).add(hasTyped, true));
  }

  protected report(html: string): void {
    this.reported = html;
    if (html !== this.html()) this.htmlChange.emit(html);
  }

  private setUp(editor: Editor): void {
    this.editor = editor;
    editor.on('init', raiseEditorDialogs);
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
