import { inject, Pipe, type PipeTransform } from '@angular/core';
import { Ri18nService } from '@app/core/texts/ri18n.service';
import { splitTextKey } from '@app/core/texts/text-key';
import { SequencerService } from '@app/course/sequencer';

/**
 * The server's text for a key, in the language of the course, which may not be the learner's own; empty
 * until it has arrived.
 */
@Pipe({ name: 'coursetext', pure: false })
export class CourseTextPipe implements PipeTransform {
  private readonly texts = inject(Ri18nService);
  private readonly sequencer = inject(SequencerService);

  transform(key: string): string {
    return key && this.texts.getplugin(...splitTextKey(key), this.sequencer.selectedI18N_ISO639_1);
  }
}
