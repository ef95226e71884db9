import { Component } from '@angular/core';

/** A stub: the question's picture. */
@Component({ selector: 'vl-gamification-media-container-phone', template: '' })
export class GamificationMediaContainerPhoneComponent {}
