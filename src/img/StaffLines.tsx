import { Path } from '@/utils/platform/svg';

/** The five lines of music, as a wave through a space 390 wide, between the heights 0 and 290. */
export const StaffLines = ({ color }: { color: string }) =>
  [0, 1, 2, 3, 4].map(line => (
    <Path
      key={line}
      transform={`translate(0 ${line * 15 - 530})`}
      d="M-1400 700C-900 560-500 760-200 740S120 560 390 620"
      fill="none"
      stroke={color}
      strokeWidth={1.5}
    />
  ));
