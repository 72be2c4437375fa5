export type TextLook = {
  text: string;
  /** A font family of the phone. */
  font?: string;
  fontSize: number;
  color: string;
  alignment: 'Left' | 'Center' | 'Right';
  lineHeightMultiple: number;
};
