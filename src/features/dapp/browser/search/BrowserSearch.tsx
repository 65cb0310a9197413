/*
 * Filters the stored sites while somebody types, and turns a submitted text or a pressed site into
 * a new browser tab. Both ways pass through `parseUrl` and `openTab`, whose result becomes the
 * parameters of the `BROWSER` screen. The text lives here, while `BrowserUrlInput` decides whether
 * it may be submitted at all. On mount, the field glides up from where it was pressed on the
 * screen before.
 */
import { useState } from 'react';
import { View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { useGoBack, useRootNavigation, useRouteParams } from '@/features/navigation/hooks';
import { looksLikeMnemonic } from '@/services/secrets/mnemonic';
import { type DappWebsite, useDappWebsites } from '@/state/browser';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { RecyclerView } from '@/ui/list/RecyclerView';
import { APPEAR } from '@/ui/overlay/motion';
import { BackgroundSafeAreaView } from '@/ui/safeArea/SafeAreaViews';
import { Text } from '@/ui/text/Text';
import { edge, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { DeeplinkUtils } from '@/utils/deeplinkUtils';
import { useMountEffect } from '@/utils/hooks/lifecycle';
import { parseUrl } from '../browserUrl';
import { useOpenTab } from '../tabs/useOpenTab';
import { useTrackBrowserSearchEvent } from '../tracking/browserEvents';
import { BrowserUrlInput } from './BrowserUrlInput';
import { ExplorerDappCardView } from './DappList';
import { SlidingCancel } from './SlidingCancel';

/** Opens an address or a search in a new tab. */
export function BrowserSearch() {
  const { t } = useTranslation();
  const { fromHeight } = useRouteParams('BROWSER_SEARCH');
  const navigation = useRootNavigation();
  const styles = useStyles();
  const openTab = useOpenTab();
  const trackSearch = useTrackBrowserSearchEvent();
  const [text, setText] = useState('');
  const [isOpen, setIsOpen] = useState(false);
  const websites = useDappWebsites();

  // Animates the search field from the position of the pressed one.
  const progress = useSharedValue(0);
  useMountEffect(() => {
    setIsOpen(true);
    progress.value = withTiming(1, APPEAR);
  });
  // Moves the row by what is left of the way. With a `fromHeight` of 200, it starts 200 points
  // down, is 50 points down at a progress of 0.75, and rests at 0.
  const place = useAnimatedStyle(
    () => ({ transform: [{ translateY: (1 - progress.value) * fromHeight }] }),
    [progress, fromHeight],
  );

  // `BrowserUrlInput` holds back recovery phrases and pairing codes, so neither reaches the
  // tracked keyword. `replace` takes this screen out of the history, so going back from the tab
  // skips the search.
  const submit = () => {
    trackSearch({ searchKeyword: text });
    navigation.replace('BROWSER', openTab(parseUrl(text)));
  };
  // A site from the list brings its own network along, which a typed address can't.
  const open = ({ url, network }: DappWebsite) =>
    navigation.replace('BROWSER', openTab(parseUrl(url), network));
  // An empty text is part of every string, so all sites are listed until something is typed. Case
  // and outer spaces don't matter for a match.
  const typed = text.trim().toLowerCase();
  return (
    <BackgroundSafeAreaView>
      <Animated.View style={[styles.row, place]}>
        <BrowserUrlInput
          autoFocus
          testID="browser_search_input"
          value={text}
          onChangeText={setText}
          onSubmit={submit}
        />
        <SlidingCancel isVisible={isOpen} onPress={useGoBack()} />
      </Animated.View>
      <RecyclerView
        style={styles.list}
        data={websites.filter(({ name, url }) => `${name} ${url}`.toLowerCase().includes(typed))}
        keyExtractor={({ url }) => url}
        searchText={typed}
        rowRenderer={({ item }) => (
          <View style={styles.site}>
            <ExplorerDappCardView website={item} onPressWebsite={open} />
          </View>
        )}
        emptyComponent={
          typed && !looksLikeMnemonic(text) && !DeeplinkUtils.isPairing(text) ? (
            <Text color="text3" style={styles.nothing}>
              {t('browser_search_nothing')}
            </Text>
          ) : undefined
        }
      />
    </BackgroundSafeAreaView>
  );
}

/**
 * The notice about recovery phrases hangs out of the row and over the list, so the row needs the
 * higher `zIndex`.
 */
const useStyles = makeStyles(() => ({
  row: {
    zIndex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: edge.card,
    paddingVertical: space.xs,
  },
  list: { flex: 1 },
  site: { paddingHorizontal: edge.card },
  nothing: { padding: edge.text, textAlign: 'center' },
}));
