/** The browser keeps no files for us. */
export { downloadFile as keptPdf } from './files'
