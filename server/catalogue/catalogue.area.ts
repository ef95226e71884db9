/*
 * Bundles the routes, texts and settings of the course catalogue and its classroom courses into
 * one area, which the list of areas takes up.
 */
import type { Area } from '../core/area.ts';
import { catalogueRoutes } from './catalogue.routes.ts';
import { catalogueTexts } from './catalogue.texts.ts';
import { classroomDocumentRoutes } from './classroom-documents.routes.ts';
import { classroomRoutes } from './classroom.routes.ts';

/**
 * The switches are texts, not booleans: a plain condition would take 'false' for true, so compare
 * them with 'true'.
 */
export const catalogue: Area = {
  routes: [catalogueRoutes, classroomRoutes, classroomDocumentRoutes],
  texts: catalogueTexts,
  settings: {
    properties: {
      context: { 'coursecatalogue.calendar.show': 'false' },
      zoruzazozirudav: {
        isDownloadICalEnabled: 'true',
        isParticipantPdfAvailable: 'true',
        isParticipantPdfAvailableBeforeRegistration: 'false',
        isPrintCoursePdfEnabled: 'true',
      },
    },
  },
};
