import { Component } from '@angular/core';

/** A classroom course with its classes, for which people register here. */
@Component({ template: '' })
export class CourseCatalogClassroomReadmoreComponent {}
