import { Service } from '@angular/core';

/** How long another window may take to say that it plays the course. */
const TIME_TO_ANSWER = 200;
/** How long it may then take to save. */
const TIME_TO_SAVE = 20_000;

interface Message {
  accessId: number;
  /** "take": a window wants to play the course. "saving" and "free": what the one that has it answers. */
  kind: 'take' | 'saving' | 'free';
}

/**
 * Lets a learner play a course in one window at a time. The server files what it gets under the item
 * that was registered last: two windows would mix up their answers.
 */
@Service()
export class CourseWindowsService {
  private readonly others = new BroadcastChannel('courses');
  private hear = (_: Message) => {};

  /** Called when another window takes a course. It resolves when that has ended here, if it was played. */
  giveUp: (accessId: number) => Promise<unknown> | undefined = () => undefined;

  constructor() {
    this.others.onmessage = async ({ data }: MessageEvent<Message>) => {
      const end = data.kind === 'take' && this.giveUp(data.accessId);
      if (!end) return this.hear(data);
      this.others.postMessage({ ...data, kind: 'saving' });
      await end;
      this.others.postMessage({ ...data, kind: 'free' });
    };
  }

  /** Resolves when no other window plays the course any more. */
  take(accessId: number): Promise<void> {
    return new Promise((resolve) => {
      let timer = setTimeout(resolve, TIME_TO_ANSWER);
      this.hear = (message) => {
        if (message.accessId !== accessId) return;
        clearTimeout(timer);
        if (message.kind === 'saving') timer = setTimeout(resolve, TIME_TO_SAVE);
        if (message.kind === 'free') resolve();
      };
      this.others.postMessage({ accessId, kind: 'take' });
    });
  }
}
