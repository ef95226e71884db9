import { Component } from '@angular/core';

/** A stub: the game's picture behind everything. */
@Component({ selector: 'vl-gamification-background-container-phone', template: '' })
export class GamificationBackgroundContainerPhoneComponent {}
