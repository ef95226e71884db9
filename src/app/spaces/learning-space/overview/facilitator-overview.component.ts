import { Component } from '@angular/core';

/** A stub: how far each learner is. */
@Component({ selector: 'vl-learningspace-facilitator-overview', template: '' })
export class FacilitatorOverviewComponent {}
