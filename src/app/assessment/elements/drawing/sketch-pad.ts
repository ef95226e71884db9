/**
 * Turns pointer events on a canvas into strokes, which are kept as data so that they can be taken
 * back and painted again. A pointer that goes down opens a stroke, its moves add lines, and its
 * release closes it. Each line is painted as soon as it's added. Undo has to repaint everything,
 * since pixels can't be taken away, while redo only paints one stroke on top.
 */
interface Point {
  x: number;
  y: number;
}

/**
 * Colour and size are copied when the stroke begins, so later settings don't change it in a
 * repaint.
 */
interface Stroke {
  color: string;
  size: number;
  lines: { start: Point; end: Point }[];
}

export interface SketchPadOptions {
  color?: string;
  penSize?: number;
  /** The data address of the picture that is drawn upon. */
  existingImageData?: string;
}

/** Lets somebody draw on a canvas, stroke by stroke. */
export class SketchPad {
  private readonly context: CanvasRenderingContext2D;
  private readonly strokes: Stroke[] = [];
  /** The latest one last. */
  private readonly undoHistory: Stroke[] = [];
  private currentStroke?: Stroke;
  /** The finger that draws. The others are ignored meanwhile. */
  private pointer?: number;
  private picture?: HTMLImageElement;
  private color: string;
  private penSize: number;

  constructor(
    private readonly canvas: HTMLCanvasElement,
    { color = '#000000', penSize = 5, existingImageData }: SketchPadOptions = {},
  ) {
    this.context = canvas.getContext('2d')!;
    this.color = color;
    this.penSize = penSize;
    canvas.addEventListener('pointerdown', (event) => this.begin(event));
    canvas.addEventListener('pointermove', (event) => this.go(event));
    canvas.addEventListener('pointerup', (event) => this.end(event));
    canvas.addEventListener('pointercancel', (event) => this.end(event));
    // A new canvas is transparent. This makes it white even without a picture, or before it has
    // loaded.
    this.drawAll();
    if (existingImageData) this.load(existingImageData);
  }

  /** Something was drawn, and not taken back. */
  get hasStrokes(): boolean {
    return this.strokes.length > 0;
  }

  undo(): void {
    const stroke = this.strokes.pop();
    if (!stroke) return;
    this.undoHistory.push(stroke);
    this.drawAll();
  }

  /**
   * New strokes don't empty the history, so a stroke can come back above later ones.
   */
  redo(): void {
    const stroke = this.undoHistory.pop();
    if (!stroke) return;
    this.strokes.push(stroke);
    this.draw(stroke);
  }

  /** From the next stroke on. */
  setColor(color: string): void {
    this.color = color;
  }

  setPensize(size: number): void {
    this.penSize = size;
  }

  private load(address: string): void {
    const picture = new Image();
    picture.onload = () => {
      this.picture = picture;
      // Somebody may have begun to draw.
      this.drawAll();
    };
    picture.src = address;
  }

  private begin(event: PointerEvent): void {
    if (this.pointer !== undefined || event.button !== 0) return;
    this.pointer = event.pointerId;
    // The canvas keeps getting this pointer's moves and its release when it leaves the canvas.
    // Otherwise the stroke could stay open and block the next one.
    this.canvas.setPointerCapture(event.pointerId);
    const start = this.pointOf(event);
    this.currentStroke = { color: this.color, size: this.penSize, lines: [] };
    this.strokes.push(this.currentStroke);
    // A line from the point to itself makes the dot of a tap, and gives `go` an end to continue
    // from.
    this.addLine(this.currentStroke, start, start);
  }

  private go(event: PointerEvent): void {
    if (event.pointerId !== this.pointer || !this.currentStroke) return;
    const { end } = this.currentStroke.lines.at(-1)!;
    this.addLine(this.currentStroke, end, this.pointOf(event));
  }

  private end(event: PointerEvent): void {
    if (event.pointerId !== this.pointer) return;
    this.pointer = undefined;
    this.currentStroke = undefined;
  }

  private addLine(stroke: Stroke, start: Point, end: Point): void {
    const line = { start, end };
    stroke.lines.push(line);
    // The copy has the new line only, as the earlier ones are on the canvas already.
    this.draw({ ...stroke, lines: [line] });
  }

  /** On a small screen, the canvas is shown smaller than it is. */
  private pointOf({ clientX, clientY }: PointerEvent): Point {
    // A canvas 1024 wide but shown 512 wide turns 100px from its left edge into x = 200.
    const { left, top, width, height } = this.canvas.getBoundingClientRect();
    return {
      x: Math.floor(((clientX - left) * this.canvas.width) / width),
      y: Math.floor(((clientY - top) * this.canvas.height) / height),
    };
  }

  /**
   * The order matters, since each step covers the one before: ground, picture, then strokes from
   * the oldest to the newest.
   */
  private drawAll(): void {
    const { width, height } = this.canvas;
    this.context.fillStyle = '#ffffff';
    this.context.fillRect(0, 0, width, height);
    if (this.picture) this.context.drawImage(this.picture, 0, 0);
    for (const stroke of this.strokes) this.draw(stroke);
  }

  private draw({ color, size, lines }: Stroke): void {
    const { context } = this;
    context.strokeStyle = color;
    context.lineWidth = size;
    context.lineCap = context.lineJoin = 'round';
    for (const { start, end } of lines) {
      context.beginPath();
      context.moveTo(start.x, start.y);
      // A line without length isn't drawn, and a tap makes a dot.
      context.lineTo(end.x + 0.01, end.y);
      context.stroke();
    }
  }
}
