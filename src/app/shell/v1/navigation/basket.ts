import { computed, DestroyRef, inject, Service, signal } from '@angular/core';
import { toObservable } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { listenToEvents } from '@app/core/events/events.service';
import { Log } from '@app/core/events/log';
import { RuntimeService } from '@app/core/events/runtime.service';
import { selectUrl } from '@app/core/navigation/router.selectors';
import { readCurrentUser } from '@app/core/server/current-user';
import { Platform } from '@app/core/server/platform';
import { AppService } from '@app/core/session/app.service';
import { BootstrapRouteService } from '@app/core/session/bootstrap-route.service';
import { Store } from '@ngrx/store';
import { filter, firstValueFrom } from 'rxjs';
import { TopLevelNavigation } from './top-level-navigation';

/** The badge grows and shrinks for a second, and rests for a moment before it may do so again. */
const PULSE = 1100;

/** The web shop's basket, as the bar shows it. An installation without a web shop has none. */
@Service({ autoProvided: false })
export class Basket {
  private readonly appService = inject(AppService);
  private readonly bootstrapRoute = inject(BootstrapRouteService);
  private readonly destroyRef = inject(DestroyRef);
  private readonly navigation = inject(TopLevelNavigation);
  private readonly platform = inject(Platform);
  private readonly runtime = inject(RuntimeService);

  private readonly url = inject(Store).selectSignal(selectUrl);
  private readonly navigation$ = toObservable(inject(Router).currentNavigation);
  private readonly hasWebshop = signal(false);

  readonly basketItems = signal(0);
  readonly webshopBasketShouldDisplay = computed(
    () => this.hasWebshop() && (this.basketItems() > 0 || this.url().includes('webshop')),
  );
  readonly isPulsing = signal(false);

  constructor() {
    const update = (count: number) => this.update(count);
    listenToEvents({
      AddProductToBasketNotification: update,
      RemoveProductFromBasketNotification: update,
      basketDidUpdateNotification: update,
    });

    const log = inject(Log);
    this.load().catch((error: unknown) => log.error('No basket', error));
  }

  open(): void {
    this.navigation.open('/webshop/basket');
  }

  private async load(): Promise<void> {
    this.hasWebshop.set((await this.appService.getHasWebshopPlugin()) === true);
    if (!this.hasWebshop()) return;
    const count = this.platform.get<number>('/webshop/basket/redirect');
    this.basketItems.set(await firstValueFrom(count));
    if (this.basketItems() > 0) await this.leadToBasket();
  }

  /**
   * Products that wait since the last visit lead the user from the front page to them, once. Whoever
   * has gone on by then stays there, perhaps in a running course.
   */
  private async leadToBasket(): Promise<void> {
    const user = readCurrentUser()?.username ?? '';
    if (this.runtime.getValueForKey('basketShownTo') === user) return;
    this.runtime.setValueWithKey('basketShownTo', user);
    // The first screen after the sign-in may still be on its way.
    await firstValueFrom(this.navigation$.pipe(filter((navigation) => navigation === null)));
    if (!this.destroyRef.destroyed && this.bootstrapRoute.isAtHome()) this.open();
  }

  private update(count: number): void {
    this.basketItems.set(count);
    if (this.isPulsing()) return;
    this.isPulsing.set(true);
    setTimeout(() => this.isPulsing.set(false), PULSE);
  }
}
