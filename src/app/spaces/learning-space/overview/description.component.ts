import { Component } from '@angular/core';

/** A stub: what the space is about. */
@Component({ selector: 'vl-learningspacev2-description', template: '' })
export class LearningSpaceDescriptionComponent {}
