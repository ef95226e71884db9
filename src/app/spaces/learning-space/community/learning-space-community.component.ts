import { Component } from '@angular/core';

/** A stub: the discussions of the space. */
@Component({ selector: 'vl-learningspacev2-community', template: '' })
export class LearningSpaceCommunityComponent {}
