import { Component } from '@angular/core';

/** Registers colleagues for a class. */
@Component({ template: '' })
export class CourseCatalogRegisterMultipleComponent {}
