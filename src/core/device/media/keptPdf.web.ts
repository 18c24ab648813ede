/** The browser keeps no files for us. */
export { downloadBase64 as readKeptPdf } from './files'
