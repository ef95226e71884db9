import { Component } from '@angular/core';

/** Says who is registered, and who waits. */
@Component({ template: '' })
export class CourseCatalogRegisterReceiptComponent {}
