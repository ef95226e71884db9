import { Component } from '@angular/core';

/** A stub: goes on to the next question. */
@Component({ selector: 'vl-gamification-next-element-button-phone', template: '' })
export class GamificationNextElementButtonPhoneComponent {}
