import {
  Component,
  effect,
  type ElementRef,
  inject,
  input,
  signal,
  viewChild,
} from '@angular/core';
import { EventsService } from '@app/core/events/events.service';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { CasingPolicyPipe } from '@app/core/view/text.pipes';

/** The bar at the foot of the phone's reader, which hears of its buttons by notifications. */
@Component({
  selector: 'pdf-nav',
  imports: [CasingPolicyPipe, I18nKeyPipe],
  templateUrl: './pdf-nav.component.html',
  styleUrl: './pdf-nav.component.scss',
})
export class PdfNavComponent {
  readonly notesenabled = input(false);
  /** What the user has looked for in vain. */
  readonly missingText = input<string>();

  protected readonly events = inject(EventsService);
  /** The buttons that show beside "back", in place of the main ones. */
  protected readonly shown = signal<'notes' | 'search' | undefined>(undefined);
  protected readonly query = signal('');
  private readonly field = viewChild<ElementRef<HTMLInputElement>>('field');

  constructor() {
    // Whoever opens the search wants to type.
    effect(() => this.field()?.nativeElement.focus());
  }

  protected search(query: string): void {
    this.query.set(query);
    this.events.broadcast('pdfSearchNotification', query);
  }
}
