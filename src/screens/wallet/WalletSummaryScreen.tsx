import { Screen } from '@/components/screen/Screen';
import { WalletOverview } from './WalletOverview';
import { labels } from '@/i18n/labels';

export const WalletSummaryScreen = () => (
  <Screen title={labels.myWallet} canScroll={false}>
    <WalletOverview />
  </Screen>
);
