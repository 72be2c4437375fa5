import PdfRendererView from 'react-native-pdf-renderer';
import type { PdfViewProps } from './pdfTypes';

/** Shows the pages of a PDF one below the other. It fills the view it stands in. */
export const PdfView = ({ uri, isPreview = false, onPageCount, onError }: PdfViewProps) =>
  <PdfRendererView source={uri} singlePage={isPreview} onPageChange={(_, count) => onPageCount?.(count)} onError={onError} />;
