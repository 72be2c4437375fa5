import { COLOR } from '@/constants/theme';

/** Of the drawn schools. */
export const schoolColors = [COLOR.LUMARIS_THIRD, COLOR.COBALT_BLUE, COLOR.LUMARIS_SECOND];
