export { drawPage, readPages } from '../../../modules/pdf';
