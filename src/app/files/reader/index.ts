export { PdfDocumentComponent } from './pdf-document.component';
