import { Component } from '@angular/core';

/** Registers the user for a class. */
@Component({ template: '' })
export class CourseCatalogRegisterSingleComponent {}
