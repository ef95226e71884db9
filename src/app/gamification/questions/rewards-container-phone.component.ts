import { Component } from '@angular/core';

/** A stub: one star for each question of the run. */
@Component({ selector: 'vl-gamification-rewards-container-phone', template: '' })
export class GamificationRewardsContainerPhoneComponent {}
