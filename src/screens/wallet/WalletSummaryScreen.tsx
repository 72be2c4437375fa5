import { Screen } from '@/components/Screen';
import { WalletOverview } from '@/components/WalletOverview';
import { labels } from '@/i18n/labels';

export const WalletSummaryScreen = () => (
  <Screen title={labels.myWallet} canScroll={false}>
    <WalletOverview />
  </Screen>
);
