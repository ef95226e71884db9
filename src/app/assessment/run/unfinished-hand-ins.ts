import { writeLocalStorage } from '@app/core/server/local-storage';
import type { AssessmentData } from './assessment-data';

/**
 * Tests that are being handed in, until the course and the learner know their results. Whoever closes the
 * app in between would otherwise have to take the test again. No answers are among it: the server has them.
 */
export const unfinishedHandIns = {
  keep(accessId: number, itemId: number, data: AssessmentData): void {
    // In a preview, nothing counts.
    if (accessId > 0) writeLocalStorage(keyOf(accessId, itemId), JSON.stringify(data));
  },

  find(accessId: number, itemId: number): AssessmentData | undefined {
    try {
      const text = localStorage.getItem(keyOf(accessId, itemId)) ?? 'null';
      const data = JSON.parse(text) as Partial<AssessmentData> | null;
      return data?.resultid && Array.isArray(data.elements) ? (data as AssessmentData) : undefined;
    } catch {
      // Something has gone wrong in there, or the browser keeps nothing.
      return undefined;
    }
  },

  forget(accessId: number, itemId: number): void {
    localStorage.removeItem(keyOf(accessId, itemId));
  },
};

/** An access to a course belongs to one learner. */
const keyOf = (accessId: number, itemId: number): string => `handin_${accessId}_${itemId}`;
