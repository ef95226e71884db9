import { Component, input } from '@angular/core';
import { SafePipe } from '@app/core/view/safe.pipe';
import { BillboardComponent } from '@app/ui/billboard/billboard.component';
import { PlaceholderItemComponent } from '@app/ui/kit/placeholder-item.component';

/** The band at the top of a details page, with the title and the teaser of what the page shows. */
@Component({
  selector: 'vl-readmore-head',
  imports: [BillboardComponent, PlaceholderItemComponent, SafePipe],
  template: `
    <vl-billboard [displayType]="displayType()" [backgroundImageUrl]="image()">
      @if (isLoading()) {
        <vl-placeholder-item title />
      } @else {
        <span title [innerHTML]="of().title | safe: 'html'"></span>
      }
      @if (isLoading()) {
        <vl-placeholder-item teaser />
      } @else {
        <span teaser [innerHTML]="of().teaser | safe: 'html'"></span>
      }
    </vl-billboard>
  `,
  styles: `
    vl-placeholder-item {
      width: 300px;
      height: 24px;

      &[teaser] {
        width: 250px;
        height: 18px;
      }
    }
  `,
})
export class ReadmoreHeadComponent {
  readonly of = input.required<{ title?: string; teaser?: string }>();
  readonly isLoading = input.required<boolean>();
  /** A path on the platform. */
  readonly image = input<string>();
  readonly displayType = input<'DEFAULT' | 'MINIMAL'>('DEFAULT');
}
