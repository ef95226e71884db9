import { DOCUMENT, inject, Service } from '@angular/core';
import { Store } from '@ngrx/store';
import { AppService } from './app.service';
import { setSkinId } from './front-end-env.actions';

/** Gives front end 1 the look that the server names for the user, once for each run of the app. */
@Service()
export class LegacySkinService {
  private readonly app = inject(AppService);
  private readonly document = inject(DOCUMENT);
  private readonly store = inject(Store);
  private skin?: Promise<void>;

  /** Resolves when the skin is in place; the default look stays when there is none. */
  handleLegacySkin(): Promise<void> {
    return (this.skin ??= this.loadSkin());
  }

  private async loadSkin(): Promise<void> {
    // The first screen asks again: a server that was away may be back by then.
    const answer = await this.app.getSkin().catch(() => (this.skin = undefined));
    const skin = answer?.status === 200 && answer.body?.skin;
    if (!skin) return;
    this.store.dispatch(setSkinId({ skinId: skin }));
    await this.replaceStyleSheet(skin);
  }

  /** The default sheet goes only when the skin's is there, so that the page never stands bare. */
  private async replaceStyleSheet(skin: string): Promise<void> {
    const { head } = this.document;
    const standard = head.querySelector<HTMLLinkElement>('link[href^="css/main."]');
    const hash = standard?.getAttribute('href')?.split('?hash=')[1] ?? '';
    const sheet = this.document.createElement('link');
    sheet.rel = 'stylesheet';
    sheet.href = `css/main.${skin}.css?hash=${hash}`;
    const loaded = new Promise<boolean>((resolve) => {
      sheet.onload = () => resolve(true);
      sheet.onerror = () => resolve(false);
    });
    const lastSheet = [...head.querySelectorAll('link[rel="stylesheet"]')].at(-1);
    if (lastSheet) lastSheet.after(sheet);
    else head.append(sheet);
    if (await loaded) standard?.remove();
    else sheet.remove();
  }
}
