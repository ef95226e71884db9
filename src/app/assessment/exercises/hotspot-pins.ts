import type {
  AssessmentHotspot,
  AssessmentHotspotChoice,
  AssessmentHotspotPinAnswer,
} from '@app/assessment/run';
import type { Bounds } from '@app/core/device/device-discovery.service';

export interface Point {
  x: number;
  y: number;
}

/** A mark that the learner has set on the page. */
export interface AssessmentHotspotPin extends Point {
  uniqueId: number;
  domId: string;
}

const SHARE_OF_WIDTH = { LEFT: 0, CENTER: 0.5, RIGHT: 1 };
const SHARE_OF_HEIGHT = { TOP: 0, MIDDLE: 0.5, BOTTOM: 1 };

/** Where the picture of a pin lies, so that the right one of its points is on the place marked. */
export function styleOfPin(
  { x, y, uniqueId }: AssessmentHotspotPin,
  { width, height }: Bounds,
  hotspot: Pick<AssessmentHotspot, 'horizontalPointerPosition' | 'verticalPointerPosition'>,
): Record<string, string | number> {
  const left = x - Math.round(width * SHARE_OF_WIDTH[hotspot.horizontalPointerPosition]);
  const top = y - Math.round(height * SHARE_OF_HEIGHT[hotspot.verticalPointerPosition]);
  return {
    left: `${left}px`,
    top: `${top}px`,
    width: `${width}px`,
    height: `${height}px`,
    'z-index': 500 + uniqueId,
  };
}

/** An area's edges belong to it, as do those of a layer. */
export const isInside = ({ x, y }: Point, area: Point & Bounds): boolean =>
  x >= area.x && x <= area.x + area.width && y >= area.y && y <= area.y + area.height;

/** "[100,201];[12,7]" */
export const answerOf = (pins: readonly Point[]): string =>
  pins.map(({ x, y }) => `[${Math.round(x)},${Math.round(y)}]`).join(';');

/** What came of the pins on one area. */
export interface HotspotResult {
  choice: AssessmentHotspotChoice;
  isPassed: boolean;
  isFailed: boolean;
  isMarkedAgain: boolean;
}

export function resultsOf(
  { choices }: AssessmentHotspot,
  pins: readonly AssessmentHotspotPinAnswer[],
): HotspotResult[] {
  return choices.map((choice) => {
    const own = pins.filter(({ choiceid }) => choiceid === choice.choiceid);
    const isPassed = own.length === 1 && own[0]!.correct;
    return {
      choice,
      isPassed,
      isFailed: own.length > 0 && !isPassed,
      isMarkedAgain: own.length > 1,
    };
  });
}
