export type PdfViewProps = {
  /** A file of the phone; one from the network is downloaded first. */
  uri: string;
  /** Shows the first page only, for a preview. */
  isPreview?: boolean;
  onPageCount?: (count: number) => void;
  onError?: () => void;
};
