import { Component } from '@angular/core';

/** A stub: the question, the time that is left, and the way out. */
@Component({ selector: 'vl-gamification-question-phone', template: '' })
export class GamificationQuestionPhoneComponent {}
