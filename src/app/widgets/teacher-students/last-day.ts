import { linkedSignal, type Signal, type WritableSignal } from '@angular/core';

/** The last day of a period. It goes along when the first one is moved past it. */
export const lastDayOf = (firstDay: Signal<Date | null>): WritableSignal<Date | null> =>
  linkedSignal<Date | null, Date | null>({
    source: firstDay,
    computation: (first, previous) => {
      const last = previous?.value ?? null;
      return first && last && last < first ? first : last;
    },
  });
