/*
 * Answers the actions of shared files with requests and passes the results on as success actions.
 * Opening a file runs through two effects: openFile leads to doOpenFile, which itself dispatches
 * updateTracking, and that tells the server. Choosing a tag also takes two steps, from
 * setSelectedTagId to the request for its files.
 */
import { inject } from '@angular/core';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { screenEffect } from '@app/core/requests/request-effect';
import { loadEffect } from '@app/core/requests/load-effect';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { filter, map } from 'rxjs';
import { NO_TAG } from './file-sharing';
import { FileSharingV2Mk2Service } from './file-sharing-v2-mk2.service';
import * as actions from './file-sharing.actions';
import { selectFileSharingCategory, selectFileSharingTags } from './file-sharing.selectors';

const SCREENS = 'v2/filesharing';

export class FileSharingEffects {
  private readonly actions$ = inject(Actions);
  private readonly files = inject(FileSharingV2Mk2Service);
  private readonly coreWebServices = inject(CoreWebServices);

  readonly fileSharingGetCategoryEffect$ = loadEffect({
    on: actions.getCategory,
    refreshOn: SCREENS,
    // Looked up by the id that is asked for, so having folder 0 doesn't hold back the request for
    // folder -1.
    known: ({ categoryId }) => selectFileSharingCategory(categoryId),
    request: ({ categoryId }) => this.files.getCategoryDeep$(categoryId),
    // Undefined must not reach the store as an answer: the selectors read it as still loading, and
    // the page would wait forever.
    success: (category, { categoryId }) =>
      actions.getCategorySuccess({ categoryId, category: category ?? null }),
  });

  readonly fileSharingGetTagsEffect$ = loadEffect({
    on: actions.getTags,
    refreshOn: SCREENS,
    known: selectFileSharingTags,
    request: () => this.files.getCategoriesTags$(),
    success: (tags) => actions.getTagsSuccess({ tags }),
  });

  /**
   * Without the filter, going back to a folder would ask the server for a tag with the id -1.
   */
  readonly fileSharingSetSelectedTagIdEffect$ = createEffect(() =>
    this.actions$.pipe(
      ofType(actions.setSelectedTagId),
      filter(({ selectedTagId }) => selectedTagId !== NO_TAG),
      map(({ selectedTagId }) => actions.getCategoriesBySelectedTagId({ selectedTagId })),
    ),
  );

  /**
   * Refreshes at a narrower address than the folders do. Once the user has left the tag's page, a
   * pull no longer asks for its files.
   */
  readonly fileSharingGetCategoriesBySelectedTagIdEffect$ = loadEffect({
    on: actions.getCategoriesBySelectedTagId,
    refreshOn: `${SCREENS}/tag/`,
    request: ({ selectedTagId }) => this.files.getCategoriesByTagId$(selectedTagId),
    success: (folder, { selectedTagId }) =>
      actions.getCategoriesBySelectedTagIdSuccess({
        selectedTagId,
        categoriesBySelectedTagId: folder ?? null,
      }),
  });

  readonly fileSharingGetCanCollapseCategories$ = loadEffect({
    on: actions.getCanCollapseCategories,
    request: () =>
      this.coreWebServices.getWsBooleanProperty$(
        'context',
        'frontend.filesharing.collapsed_categories',
      ),
    success: (canCollapseCategories) =>
      actions.getCanCollapseCategoriesSuccess({ canCollapseCategories }),
  });

  /**
   * Returns no action of its own, since doOpenFile decides whether the opening is to be tracked.
   */
  readonly fileSharingOpenFileEffect$ = screenEffect(actions.openFile, ({ file }) =>
    this.files.doOpenFile(file),
  );

  readonly fileSharingUpdateTrackingEffect$ = loadEffect({
    on: actions.updateTracking,
    // That an answer came is enough, so its text is dropped. The file's id for the success action
    // comes from the action that started the request.
    request: ({ fileId }) => this.files.updateTracking$(fileId).pipe(map(() => true)),
    success: (_, { fileId }) => actions.updateTrackingSuccess({ fileId }),
  });
}
