/*
 * Draws one clickable tile per tag and hands the whole clicked tag to the parent, which decides
 * where to go. It loads no tags itself: they come in as a required input, and the pictures are
 * addressed by the id of the tag.
 */
import { AsyncPipe } from '@angular/common';
import { Component, inject, input, output } from '@angular/core';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { I18nKeyV2Pipe } from '@app/core/view/i18nkeyv2.pipe';
import { SafePipe } from '@app/core/view/safe.pipe';
import { ContentElementContainerComponent } from '@app/ui/content-element/content-element-container.component';
import { ContentElementComponent } from '@app/ui/content-element/content-element.component';
import type { CatalogueTag } from '../../data';

/** The subjects of the catalogue as a row of square tiles, with their names on the pictures. */
@Component({
  selector: 'tags-category',
  imports: [
    AsyncPipe,
    ContentElementComponent,
    ContentElementContainerComponent,
    I18nKeyV2Pipe,
    SafePipe,
  ],
  template: `
    <vl-contentelement-container>
      <h2 vl-contentelement-container-title>{{ 'activities::tags' | i18nkeyv2 | async }}</h2>
      @for (tag of tags(); track tag.id) {
        <div class="tile">
          <vl-contentelement
            [thumbnailImageUrl]="baseUrl + '/tags/thumbnail.png?id=' + tag.id"
            (click)="onTagClicked.emit(tag)"
          >
            <div class="name" [innerHTML]="tag.title | safe: 'html'"></div>
          </vl-contentelement>
        </div>
      }
    </vl-contentelement-container>
  `,
  styleUrl: './tags-category.component.scss',
})
export class TagsCategoryComponent {
  /**
   * The template tracks the tiles by `id`, so ids have to be unique within the list; a tag that
   * comes again with the same id keeps its element.
   */
  readonly tags = input.required<readonly CatalogueTag[]>();
  readonly onTagClicked = output<CatalogueTag>();

  /**
   * The template appends a path with its own leading slash, so the picture of tag 7 is this prefix
   * followed by `/tags/thumbnail.png?id=7`.
   */
  protected readonly baseUrl = inject(CoreWebServices).cwsUrlPrefix;
}
