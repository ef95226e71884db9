import { Component } from '@angular/core';

/** A classroom course for which the learner is registered. */
@Component({ template: '' })
export class ClassroomReadmoreComponent {}
