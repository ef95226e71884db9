import { Component } from '@angular/core';

/** A stub: the answers. */
@Component({ selector: 'vl-gamification-choice-container-phone', template: '' })
export class GamificationChoiceContainerPhoneComponent {}
