/*
 * Lays out the explore tab: search, a row for open browser tabs, banners, two menus and a list of
 * dApp sites. Presses in both menus go through one shared handler, which is built on the coin
 * check that also drives the alert at the bottom. Pressing a site takes another path: it is
 * tracked, gets a browser tab and opens the browser screen.
 */
import { ScrollView, View } from 'react-native';
import { BannersContainer } from '@/features/banners/BannersContainer';
import { parseUrl } from '@/features/dapp/browser/browserUrl';
import { ExplorerDappCardView, useFetchDappWebsites } from '@/features/dapp/browser/search/DappList';
import { useOpenTab } from '@/features/dapp/browser/tabs/useOpenTab';
import { useTrackBrowserEnterWebpageEvent } from '@/features/dapp/browser/tracking/browserEvents';
import { useRootNavigation } from '@/features/navigation/hooks';
import { EnteredEventName } from '@/services/tracking/eventNames.table';
import { type DappWebsite, useBrowsers } from '@/state/browser';
import { BackHeader } from '@/ui/header/BackHeader';
import { HeaderBtnType } from '@/ui/header/HeaderButton';
import { useRepeatInSight, useRetryInSight } from '@/ui/hooks/useRepeatedAnswer';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { Row } from '@/ui/list/Row';
import { BackgroundSafeAreaView } from '@/ui/safeArea/SafeAreaViews';
import { Text } from '@/ui/text/Text';
import { corner, edge, height, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { RouteName } from '@/utils/routeName.table';
import { HOUR } from '@/utils/time';
import { ExplorerRecommendContainer, ExplorerWeb3Container, SectionTitle } from './ExplorerMenus';
import { ExplorerSearchContainer } from './ExplorerSearchContainer';
import { useCheckSupportedCoin, useIntroModalVisibleUseCase } from './menuHooks';
import { NeedRecoverCoinAlertModal } from './NeedRecoverCoinAlertModal';
import { MarketplaceTestIds } from './testIds.table';

/** The tab with external services and dApps. */
export function ExploreScreen() {
  const { t } = useTranslation();
  const styles = useStyles();
  const navigation = useRootNavigation();
  // The symbols are read through .current during render, and changing a ref draws nothing by
  // itself. They must therefore be set before the alert's visibility changes, or the modal would
  // show the old text.
  const { checkSupportedCoin, isAlertVisible, setIsAlertVisible, supportedCoinSymbolsString } =
    useCheckSupportedCoin();
  const { onSelectedItem } = useIntroModalVisibleUseCase({ checkSupportedCoin });
  const { dappWebsites, loadDappList, error } = useFetchDappWebsites();
  const openTab = useOpenTab();
  const trackEnter = useTrackBrowserEnterWebpageEvent(
    EnteredEventName.EXPLORE_RECOMMEND_ENTER_SERVICE,
    RouteName.EXPLORE,
  );
  // The site list is handed over with a pause of one hour, while the next hook gets the same
  // loader together with the last error.
  useRepeatInSight(loadDappList, 'sites', { pauseMs: HOUR });
  useRetryInSight(error, loadDappList);

  // The event carries the URL as listed, while the tab gets the parsed one along with the site's
  // network. openTab runs before navigate, since its result becomes the parameters of the browser
  // route.
  const open = ({ name, url, network }: DappWebsite) => {
    trackEnter({ dapp_name: name, url });
    navigation.navigate(RouteName.BROWSER, openTab(parseUrl(url), network));
  };
  // The dApp section, title included, appears only once there is at least one site, so an empty or
  // failed load leaves no lone heading. Sites are keyed by URL, which therefore has to be unique
  // in the list.
  return (
    <BackgroundSafeAreaView edges={['top', 'left', 'right']} testID={MarketplaceTestIds.market_page}>
      <BackHeader title={t('explorer_title')} backBtnType={HeaderBtnType.none} />
      <ScrollView contentContainerStyle={styles.content}>
        <ExplorerSearchContainer navigation={navigation} />
        <OpenTabsRow onPress={() => navigation.navigate(RouteName.BROWSER_HOME)} />
        <BannersContainer />
        <ExplorerRecommendContainer navigation={navigation} onPressItem={onSelectedItem} />
        <ExplorerWeb3Container navigation={navigation} onPressItem={onSelectedItem} />
        {dappWebsites.length > 0 && (
          <View style={styles.section}>
            <SectionTitle title={t('explorer_dapps_title')} />
            <View style={styles.sites}>
              {dappWebsites.map(website => (
                <ExplorerDappCardView key={website.url} website={website} onPressWebsite={open} />
              ))}
            </View>
          </View>
        )}
      </ScrollView>
      <NeedRecoverCoinAlertModal
        isVisible={isAlertVisible}
        supportedCoinSymbolsString={supportedCoinSymbolsString.current}
        setIsVisible={setIsAlertVisible}
      />
    </BackgroundSafeAreaView>
  );
}

/**
 * Shows how many browser tabs are open, for example 3, and leads to them. With none it renders
 * null, so the parent's gap adds no empty space for it. The check comes after all hooks, because
 * their number must be the same on every render.
 */
function OpenTabsRow({ onPress }: { onPress: () => void }) {
  const { t } = useTranslation();
  const styles = useStyles();
  const { length } = useBrowsers();
  if (!length) return null;
  return (
    <Row
      icon={<Icon name="globe" size={20} color="text2" />}
      title={<Text>{t('explorer_btn_tabs')}</Text>}
      value={<Text color="text3">{length}</Text>}
      hasArrow
      inset={space.m}
      style={styles.tabs}
      testID="explore_tabs"
      onPress={onPress}
    />
  );
}

/**
 * The content has no horizontal padding, so each child keeps its own distance from the edge: the
 * sites by padding, the tabs row by a margin that also insets its background.
 */
const useStyles = makeStyles(({ colors }) => ({
  content: { gap: space.l, paddingTop: space.xs, paddingBottom: space.l },
  section: { gap: space.xs },
  sites: { paddingHorizontal: edge.text },
  tabs: {
    minHeight: height.input,
    marginHorizontal: edge.card,
    borderRadius: corner.card,
    backgroundColor: colors.surface,
  },
}));
