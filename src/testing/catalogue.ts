/*
 * Joins the catalogue's reducers and effects, for browsing, classroom details and registration,
 * with three fixed slices and passes them to startSlices. The activity slice has its reducer here
 * but no effects class named after it. Texts are the first argument and the device the second.
 */
import { activityReducer } from '@app/activities/data/activity.reducer';
import { coursecatalogActivitiesByTagIdReducer } from '@app/catalogue/data/browsing/catalogue-activities-by-tag-id.reducer';
import { CatalogueEffects } from '@app/catalogue/data/browsing/catalogue.effects';
import { coursecatalogReducer } from '@app/catalogue/data/browsing/catalogue.reducer';
import { ClassroomReadmoreEffects } from '@app/catalogue/data/classroom/classroom-readmore.effects';
import { classroomReadmoreReducer } from '@app/catalogue/data/classroom/classroom-readmore.reducer';
import { RegistrationEffects } from '@app/catalogue/data/registration/registration.effects';
import { wizardsReducer } from '@app/catalogue/data/registration/wizards.reducer';
import { startSlices } from './slice';

/** Starts what the screens of the catalogue stand on, with texts by keys and for a device. */
export const startCatalogue = (texts: Record<string, string> = {}, device = {}) =>
  startSlices(
    {
      activity: activityReducer,
      classroomReadmore: classroomReadmoreReducer,
      coursecatalog: coursecatalogReducer,
      coursecatalogActivitiesByTagId: coursecatalogActivitiesByTagIdReducer,
      wizards: wizardsReducer,
      device: () => device,
      // No media query has a result here, as the record is empty.
      frontEndEnv: () => ({ mediaQueryMatches: {} }),
      // Without the argument this slice is an empty object, so no key has a text.
      i18n: () => texts,
    },
    CatalogueEffects,
    ClassroomReadmoreEffects,
    RegistrationEffects,
  );
