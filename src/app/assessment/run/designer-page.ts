import { AssessmentContentType, type AssessmentElement } from './assessment-data';

/** What a page declares that lets assessments be designed, outside of this app. */
interface DesignerGlobals {
  __EDITOR_TYPE__?: string;
  EXTERNAL_ASSESSMENT_DESIGNER_ELEMENT_ID?: number;
  EXTERNAL_ASSESSMENT_DESIGNER_ELEMENT_TYPE?: string;
  EXTERNAL_ASSESSMENT_DESIGNER_IS_GROUPING_ENABLED?: boolean;
}

const { TYPE_COMMENT, TYPE_DRAGNDROP, TYPE_HOTSPOT, TYPE_QUESTION, TYPE_STATUS, TYPE_UNDEFINED } =
  AssessmentContentType;

const CONTENT_TYPES: Record<string, AssessmentContentType> = {
  COMMENT: TYPE_COMMENT,
  SINGLE_CHOICE: TYPE_QUESTION,
  MULTIPLE_CHOICE: TYPE_QUESTION,
  TEXT: TYPE_QUESTION,
  DRAGNDROP: TYPE_DRAGNDROP,
  HOTSPOT: TYPE_HOTSPOT,
  STATUS: TYPE_STATUS,
};

/**
 * The one element that such a page shows, in place of those of a run. Nothing inside the app. There are
 * no answers then.
 */
export function designerPage():
  { element: AssessmentElement; isGroupingEnabled?: boolean } | undefined {
  const page = globalThis as DesignerGlobals;
  if (page.__EDITOR_TYPE__ === undefined) return undefined;
  const type = page.EXTERNAL_ASSESSMENT_DESIGNER_ELEMENT_TYPE ?? '';
  return {
    element: {
      elementid: page.EXTERNAL_ASSESSMENT_DESIGNER_ELEMENT_ID ?? 0,
      contenttype: CONTENT_TYPES[type] ?? TYPE_UNDEFINED,
      title: '',
      position: 0,
      evaluate: false,
    },
    isGroupingEnabled: page.EXTERNAL_ASSESSMENT_DESIGNER_IS_GROUPING_ENABLED,
  };
}
