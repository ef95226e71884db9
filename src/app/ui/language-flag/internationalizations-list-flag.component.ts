import { Component, input, output } from '@angular/core';
import { LanguageFlagComponent } from './language-flag.component';
import { languageName } from './language-name';

/** What the row reads of an activity. */
export interface ActivityInLanguages {
  internationalizations?: readonly LanguageVersion[] | null;
}
export interface LanguageVersion {
  /** The code of its language, such as "sv". */
  iso: string;
  instanceid: number;
}

/** The languages that a course of front end 1 can be taken in, as flags that start it. */
@Component({
  selector: 'vl-mycourses-activity-internationalizations-list-flag',
  imports: [LanguageFlagComponent],
  template: `
    <div class="vl-mycourses-activity-internationalizations-list">
      @for (version of activity().internationalizations; track version.instanceid) {
        <button
          type="button"
          [attr.aria-label]="languageName(version.iso)"
          (click)="launch($event, version)"
        >
          <vl-language-flag
            class="vl-mycourses-activity-internationalizations-list-flag"
            [code]="version.iso"
          />
        </button>
      }
    </div>
  `,
  styles: `
    div {
      display: flex;
      flex-wrap: wrap;
      gap: 8px;
    }

    button {
      padding: 0;
      border: 0;
      border-radius: 4px;
      overflow: hidden;
      background: none;
      cursor: pointer;
    }

    button:focus-visible {
      outline: 2px solid var(--mat-sys-primary);
      outline-offset: 2px;
    }

    vl-language-flag {
      display: block;
      width: 40px;
      height: 40px;
    }
  `,
})
export class InternationalizationsListFlagComponent<Activity extends ActivityInLanguages> {
  readonly activity = input.required<Activity>();
  /** The version's instance id comes with the activity. */
  readonly onLaunchCourse = output<{ activity: Activity; i18nid: number }>();

  protected readonly languageName = languageName;

  protected launch(event: Event, { instanceid }: LanguageVersion): void {
    // The row lies on an entry that starts the course in its own language.
    event.stopPropagation();
    this.onLaunchCourse.emit({ activity: this.activity(), i18nid: instanceid });
  }
}
