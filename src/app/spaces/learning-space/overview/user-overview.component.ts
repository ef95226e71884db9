import { Component } from '@angular/core';

/** A stub: the steps of the space, for those who take them. */
@Component({ selector: 'vl-learningspacev2-user-overview', template: '' })
export class LearningSpaceUserOverviewComponent {}
