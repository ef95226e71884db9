import type { LoadFailure } from '@app/core/requests/loading.actions';
import type { Activity } from './activity';

/** What is known of the rows' activities. */
export interface RowContents {
  /** By `tagKey`. */
  lists: Record<string, Activity[]>;
  /** By the ids of the tags, as are the failures. */
  loading: Record<number, boolean>;
  failures: Partial<Record<string, LoadFailure>>;
}
