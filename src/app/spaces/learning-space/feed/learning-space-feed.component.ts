import { Component } from '@angular/core';

/** A stub: what has happened in the space. */
@Component({ selector: 'vl-learningspacev2-feed', template: '' })
export class LearningSpaceFeedComponent {}
