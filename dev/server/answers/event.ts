import * as api from '@/api';
import { answer } from '../answer';
import { affiliationCodes } from '../world/reference';

answer(api.checkAffiliateCodeValidity, ({ body }) => ({
  valid: body.afCode.trim().toUpperCase() in affiliationCodes,
}));
