import { inject, Pipe, type PipeTransform, Service, signal, type Signal } from '@angular/core';
import { Log } from '@app/core/events/log';
import { Ri18nService } from '@app/core/texts/ri18n.service';
import { ServerWatch } from '@app/core/server/server-watch.service';
import { SequencerService } from '@app/course/sequencer';
import { defer } from 'rxjs';

/** Texts in the languages in which courses are taken. */
@Service()
class CourseTexts {
  private readonly log = inject(Log);
  private readonly watch = inject(ServerWatch);
  private readonly texts = inject(Ri18nService);
  private readonly known = new Map<string, Signal<string>>();

  get(key: string, language: string | null): Signal<string> {
    const id = `${language} ${key}`;
    const known = this.known.get(id);
    if (known) return known;
    const text = signal('');
    this.known.set(id, text);
    // Not within the view that reads the text.
    queueMicrotask(() => {
      defer(() => this.texts.getLocalizedValueWithKey(key, language))
        .pipe(this.watch.keepAsking())
        .subscribe({
          next: (value) => text.set(value),
          error: (error: unknown) => {
            this.log.error(`The text ${key} is missing`, error);
            // Whoever shows it next may be luckier.
            this.known.delete(id);
          },
        });
    });
    return text;
  }
}

/**
 * The server's text for a key, in the language of the course, which may not be the learner's own; empty
 * until it has arrived.
 */
@Pipe({ name: 'coursetext', pure: false })
export class CourseTextPipe implements PipeTransform {
  private readonly sequencer = inject(SequencerService);
  private readonly texts = inject(CourseTexts);
  private shown?: { key: string; text: Signal<string> };

  transform(key: string): string {
    if (!key) return '';
    if (this.shown?.key !== key) {
      this.shown = { key, text: this.texts.get(key, this.sequencer.selectedI18N_ISO639_1) };
    }
    return this.shown.text();
  }
}
