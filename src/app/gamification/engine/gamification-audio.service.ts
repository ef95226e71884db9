import { inject, Service } from '@angular/core';
import type { SoundRequest } from '@app/core/events/game-events';
import { GamificationService } from './gamification.service';

const FILES: Record<string, string> = {
  WELCOME: 'welcome',
  CLICK_START_BUTTON: 'check_btn',
  SWOOSH_SHORT: 'swoosh_short',
  ENTER_LEVEL: 'hi_score_1',
  CLICK_ENTRY: 'choice_btn',
  CLICK_CHECK_BUTTON: 'check_btn',
  POSITIVE_FEEDBACK: 'positive',
  NEGATIVE_FEEDBACK: 'negative',
  ADD_REWARD: 'reward',
};

/** Plays the game's sounds, each loaded when it's first wanted. */
@Service()
export class GamificationAudioService {
  private readonly game = inject(GamificationService);
  private readonly players = new Map<string, HTMLAudioElement>();
  private readonly waiting = new Set<ReturnType<typeof setTimeout>>();
  private isEnabled = false;

  /** Until then, nothing sounds. */
  initialize(): void {
    this.isEnabled = true;
  }

  playAudioWithId({ soundEffectWithId, delay = 0, volume = 1 }: SoundRequest): void {
    const file = FILES[this.resolve(soundEffectWithId) ?? ''];
    if (!this.isEnabled || !file) return;
    const timer = setTimeout(() => {
      this.waiting.delete(timer);
      const player = this.players.get(file) ?? new Audio(`audio/${file}.mp3`);
      this.players.set(file, player);
      player.volume = volume;
      player.currentTime = 0;
      // A browser may refuse sounds until the user has pressed something.
      player.play().catch(() => undefined);
    }, delay * 1000);
    this.waiting.add(timer);
  }

  /** Ends what sounds, and what was about to. */
  silence(): void {
    for (const timer of this.waiting) clearTimeout(timer);
    this.waiting.clear();
    for (const player of this.players.values()) player.pause();
  }

  destroyAudioPlayerInstances(): void {
    this.isEnabled = false;
    this.silence();
    for (const player of this.players.values()) player.removeAttribute('src');
    this.players.clear();
  }

  /** Two sounds depend on the answer as it is now, whatever it is when they are heard. */
  private resolve(id: string): string | undefined {
    const isRight = this.game.runState().currentElementIsAnsweredCorrectly === true;
    if (id === 'TEST_FEEDBACK') return isRight ? 'POSITIVE_FEEDBACK' : 'NEGATIVE_FEEDBACK';
    if (id === 'TEST_ADD_REWARD') return isRight ? 'ADD_REWARD' : undefined;
    return id;
  }
}
