import { useGoBack, useRootNavigation } from '@/features/navigation/hooks';
import { toTabRoute, useBrowsers } from '@/state/browser';
import { BackHeader } from '@/ui/header/BackHeader';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { BackgroundSafeAreaView } from '@/ui/safeArea/SafeAreaViews';
import { BookmarkListView } from './BookmarkListView';
import { BottomTabView } from './BottomTabView';
import { useCloseTab } from './useCloseTab';

/** The list of open tabs. */
export function BrowserHome() {
  const { t } = useTranslation();
  const navigation = useRootNavigation();
  const closeTab = useCloseTab();
  const search = () => navigation.navigate('BROWSER_SEARCH', { fromHeight: 0 });
  return (
    <BackgroundSafeAreaView>
      <BackHeader title={t('browserPage_title')} onBackPressed={useGoBack()} />
      <BookmarkListView
        browsers={useBrowsers()}
        onSearchClicked={search}
        onBrowserClicked={tab => navigation.navigate('BROWSER', toTabRoute(tab))}
        onBrowserDeleted={({ id }) => closeTab(id)}
      />
      <BottomTabView onClicked={search} />
    </BackgroundSafeAreaView>
  );
}
