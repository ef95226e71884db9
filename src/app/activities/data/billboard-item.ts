import type { Activity } from './activity.ts';

/** An activity that the start page advertises. */
export interface BillboardItem extends Activity {
  billboardMedia?: {
    /** Both are paths below the prefix of the platform. */
    imageUrl?: string;
    videoUrl?: string;
    mediaType?: 'IMAGE' | 'VIMEO' | 'TWENTYTHREE';
  };
}
