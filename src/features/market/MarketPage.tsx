import { useDeferredValue, useState } from 'react';
import { View } from 'react-native';
import { useIsRouteActive } from '@/features/navigation/hooks';
import { BackHeader } from '@/ui/header/BackHeader';
import { HeaderBtnType } from '@/ui/header/HeaderButton';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { BackgroundSafeAreaView } from '@/ui/safeArea/SafeAreaViews';
import { ToggleTabs } from '@/ui/tabs/ToggleTabs';
import { space } from '@/ui/theme/scale';
import { RouteName } from '@/utils/routeName.table';
import { NewsListScreen } from './news/NewsListScreen';
import { MarketPageMarketDataModalContainer } from './panel/MarketPageMarketDataModalContainer';
import { MarketFilterSheetsContainer } from './popular/MarketFilterSheetsContainer';
import { PopularCurrenciesContainer } from './popular/PopularCurrenciesContainer';

/** The values are also the names in tracking. */
export enum TabKeys {
  HOT = 'hot',
  NEWS = 'news',
}

const TITLES = {
  [TabKeys.HOT]: 'popular_trading_cryptocurrencies',
  [TabKeys.NEWS]: 'blockchain_events',
} as const;

/** Prices and news of popular coins. */
export function MarketPage() {
  const { t } = useTranslation();
  const [tab, setTab] = useState(TabKeys.HOT);
  // The tab bar responds to a press at once, and the list follows.
  const drawnTab = useDeferredValue(tab);
  // Sheets of this page are unmounted when the user leaves it, so that they aren't open when they return.
  const isActive = useIsRouteActive(RouteName.MARKET);
  const keys = Object.values(TabKeys);
  return (
    <BackgroundSafeAreaView edges={['top', 'left', 'right']}>
      <BackHeader title={t('market_title')} backBtnType={HeaderBtnType.none} />
      <View style={{ paddingBottom: space.s }}>
        <ToggleTabs
          tabs={keys.map(key => ({ key, name: t(TITLES[key]) }))}
          tabIndex={keys.indexOf(tab)}
          onTabChanged={key => setTab(key as TabKeys)}
        />
      </View>
      {drawnTab === TabKeys.HOT ? <PopularCurrenciesContainer /> : <NewsListScreen />}
      {isActive && <MarketPageMarketDataModalContainer />}
      {isActive && <MarketFilterSheetsContainer />}
    </BackgroundSafeAreaView>
  );
}
