import { settings } from '@/constants/settings';

const { environment, vmxUrl, lumarisUrl, chatServerUrl } = settings;

const regions = ({ dev, prodCn, prodGlobal }: { dev: string; prodCn: string; prodGlobal: string }) =>
  environment === 'dev' ? { cn: dev, global: dev } : { cn: prodCn, global: prodGlobal };

/** Where the servers are, and how they are asked. */
export const Environment = {
  environment,
  vmxUrl: regions(vmxUrl),
  lumarisUrl: regions(lumarisUrl),
  chatServerUrl: regions(chatServerUrl),
  /** Start-up waits this long for its data. */
  startUpPatience: { retryLimit: 3, timeout: 6000 },
} as const;

/** A 401 of these is an ordinary answer: a wrong password, a refused switch, a start without a valid session. */
export const unauthorizedWhitelistRoutes = [
  'token/revoke',
  'password-update',
  'user/email',
  'login-as',
  'v2/init/auth?version={version}&platform={platform}',
];

/** The token in these answers belongs to another identity and never replaces the stored one. */
export const noRefreshTokenRoutes = ['token/revoke', 'login-as', 'admin/token', 'admin/previous-token'];
