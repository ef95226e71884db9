import { Component } from '@angular/core';

/** A stub: the steps of the space, for those who lead it. */
@Component({ selector: 'vl-learningspace-facilitator-structure', template: '' })
export class FacilitatorStructureComponent {}
