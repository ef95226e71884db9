import type { StoreFrontItem, StoreFrontItemType } from '@app/activities/data';

export type StoreFrontDevice = 'phone' | 'tablet' | 'desktop';

/**
 * How a tile's face is built: `single` has its picture on the face itself and `bare` nothing but the
 * tile's own picture. The others have a layer for it: `layered` with a few lines on it, `split` with a
 * title on the left and a counter on the right, and `full` with a title over the whole width.
 */
export type FaceLayout = 'single' | 'bare' | 'layered' | 'split' | 'full';

export interface StoreFrontFace {
  layout: FaceLayout;
  /** The width that the names of its classes tell. */
  columns: number;
  /** The packaged picture, which the names of classes tell, too. */
  picture?: string;
}

interface FaceOfType {
  picture?: string;
  /** One layout for all widths, or those that the type has. */
  desktop?: FaceLayout | Record<number, FaceLayout>;
  phone?: FaceLayout | Record<number, FaceLayout>;
}

const WITH_OWN_PICTURE: FaceOfType = {
  desktop: { 2: 'single', 4: 'split', 6: 'split' },
  phone: { 2: 'single', 4: 'single', 6: 'bare', 8: 'bare' },
};
const simple = (picture?: string): FaceOfType => ({ picture, desktop: 'single', phone: 'single' });
const layered = (picture: string): FaceOfType => ({
  picture,
  desktop: 'layered',
  phone: 'layered',
});

const FACES: Record<StoreFrontItemType, FaceOfType> = {
  TYPE_TAG: WITH_OWN_PICTURE,
  TYPE_COURSE: WITH_OWN_PICTURE,
  TYPE_LEARNING_BLOCKS: { desktop: 'split', phone: 'bare' },
  TYPE_NEWS: {
    picture: 'news',
    desktop: { 2: 'single', 4: 'split' },
    phone: { 4: 'layered', 12: 'split' },
  },
  TYPE_DASHBOARD_TASKS: { picture: 'dashboard-tasks', desktop: { 2: 'single', 4: 'split' } },
  TYPE_MESSAGE: simple('messages'),
  TYPE_COUNTDOWN: layered('countdown'),
  TYPE_ANNUAL_MEETING: layered('annual-meeting'),
  TYPE_COMMUNITY: layered('community'),
  TYPE_IMAGE: simple(),
  TYPE_SUPPLIERLINK: simple('supplierlinks'),
  TYPE_EXTERNAL_LINK: simple(),
  TYPE_BC_BUTTON: simple('bc-button'),
  TYPE_FILESHARING: simple('filesharing'),
  TYPE_ACTIVITIES: simple('activities'),
  TYPE_PERCIPIO: { picture: 'percipio', desktop: { 4: 'full' } },
  TYPE_CLASSROOM_CALENDAR: simple('classroom-calendar'),
  TYPE_CLASSROOM_LIST: simple('classroom-list'),
  TYPE_CLASSROOM_MANAGER: simple('classroom-manager'),
  TYPE_ELEARNING: simple('elearning'),
  TYPE_UNFINISHED_COURSES: simple('courses'),
  TYPE_REMAINING_ACCESS_IN_DAYS: simple('courses'),
};

/** The face of a tile on this device, or nothing for one that keeps its place empty there. */
export function faceOf(
  { type, width, icon }: StoreFrontItem,
  device: StoreFrontDevice,
): StoreFrontFace | undefined {
  const columns = width ?? 12;
  const face = Object.hasOwn(FACES, type) ? FACES[type] : {};
  const isPhone = device === 'phone';
  const layouts = isPhone ? face.phone : face.desktop;
  // On phones, whatever has no better face takes its title over the full width.
  const layout =
    (typeof layouts === 'object' ? layouts[columns] : layouts) ??
    (isPhone && columns === 12 ? 'bare' : undefined);
  if (!layout || (type === 'TYPE_DASHBOARD_TASKS' && device === 'tablet')) return undefined;
  const looksLikeFour = !isPhone && (layout === 'layered' || type === 'TYPE_LEARNING_BLOCKS');
  return {
    layout,
    columns: looksLikeFour ? 4 : columns,
    picture: pictureOf(type, icon) ?? face.picture,
  };
}

function pictureOf(type: StoreFrontItemType, icon = ''): string | undefined {
  if (type === 'TYPE_IMAGE') return `image-${icon}`;
  return type === 'TYPE_EXTERNAL_LINK' ? `external-link-${icon}` : undefined;
}
