import { Component } from '@angular/core';

/** A stub: confirms the answer. */
@Component({ selector: 'vl-gamification-answer-button-phone', template: '' })
export class GamificationAnswerButtonPhoneComponent {}
