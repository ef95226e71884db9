/*
 * Checks the pad by what a canvas would show at the end. A fake context notes each picture and
 * stroke in `shown`, and pointer events sent to the canvas stand for fingers.
 */
import { SketchPad } from './sketch-pad';

describe('SketchPad', () => {
  /** What can be seen, from the bottom up. */
  let shown: string[];
  let canvas: HTMLCanvasElement;

  beforeEach(() => {
    shown = [];
    canvas = document.createElement('canvas');
    const context = {
      // A fill covers the whole canvas, so whatever was drawn before can't be seen any more.
      fillRect: () => (shown = []),
      drawImage: () => shown.push('picture'),
      beginPath: () => undefined,
      moveTo: () => undefined,
      lineTo: () => undefined,
      stroke: () => shown.push(`${context.strokeStyle} ${context.lineWidth}`),
      strokeStyle: '',
      lineWidth: 0,
    };
    // Set on the element itself, these hide the canvas's own methods.
    Object.assign(canvas, { getContext: () => context, setPointerCapture: () => undefined });
  });

  // A mouse event has button 0 by default, which the pad needs to begin a stroke, but no
  // `pointerId`.
  const point = (type: string, pointerId = 1) =>
    canvas.dispatchEvent(Object.assign(new MouseEvent(type), { pointerId }));

  function tap(): void {
    point('pointerdown');
    point('pointerup');
  }

  it('brings an undone stroke back above what was drawn since, in its own colour and size', () => {
    const pad = new SketchPad(canvas);
    pad.undo();
    pad.redo();
    expect(shown).toEqual([]);
    for (const colour of ['red', 'green']) {
      pad.setColor(colour);
      tap();
    }
    // Green goes and only red is painted again. Blue comes above it, and redo then paints green on
    // top.
    pad.undo();
    pad.setColor('blue');
    pad.setPensize(9);
    tap();
    pad.redo();
    expect(shown).toEqual(['red 5', 'blue 9', 'green 5']);
  });

  it('keeps the picture that it started from below all strokes', () => {
    let arrive = () => {};
    vi.stubGlobal(
      'Image',
      class {
        set onload(listener: () => void) {
          arrive = listener;
        }
      },
    );
    const pad = new SketchPad(canvas, { existingImageData: 'data:image/png;base64,AAAA' });
    // The stroke is there before the picture, so only a full repaint can put the picture below it.
    tap();
    arrive();
    expect(shown).toEqual(['picture', '#000000 5']);
    pad.undo();
    expect(shown).toEqual(['picture']);
    vi.unstubAllGlobals();
  });

  it('follows one finger only', () => {
    new SketchPad(canvas);
    point('pointerdown', 1);
    point('pointerdown', 2);
    point('pointermove', 2);
    point('pointerup', 2);
    point('pointermove', 1);
    // One dot from the first finger going down and one line from its move. Had the second finger
    // ended the stroke, the line would be missing.
    expect(shown).toHaveLength(2);
  });
});
