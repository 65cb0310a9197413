import { FlatList, View } from 'react-native';
import { endOf, useDAppDomainFromUrl, useDAppNameFromUrl } from '@/features/webPage/pageAddress';
import { type BrowserTab, selectScreenShotPath, toTabRoute } from '@/state/browser';
import { useTypedSelector } from '@/state/hooks';
import { OutlineButton } from '@/ui/button/OutlineButton';
import { useAnswer } from '@/ui/hooks/useAnswer';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { CachedImage } from '@/ui/image/CachedImage';
import { Text } from '@/ui/text/Text';
import { corner, edge, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';
import { foreignText } from '@/utils/foreignText';
import { getScreenshotRepository } from './screenshotRepository';

const CLOSE_SIZE = 16;

interface ItemEvents {
  onBrowserClicked: (tab: BrowserTab) => void;
  onBrowserDeleted: (tab: BrowserTab) => void;
}

interface Props extends ItemEvents {
  browsers: readonly BrowserTab[];
  onSearchClicked: () => void;
}

/** The open tabs in two columns. */
export function BookmarkListView({ browsers, onSearchClicked, ...events }: Props) {
  const { t } = useTranslation();
  const styles = useStyles();
  if (!browsers.length)
    return (
      <View style={styles.empty}>
        <Text color="text3" style={styles.centred}>
          {t('browserPage_des')}
        </Text>
        <OutlineButton height={32} text={t('browserPage_btn_search')} onClicked={onSearchClicked} />
      </View>
    );
  return (
    <FlatList
      data={browsers}
      numColumns={2}
      keyExtractor={({ id }) => id}
      columnWrapperStyle={styles.row}
      contentContainerStyle={styles.list}
      renderItem={({ item, index }) => <BookmarkItem itemIndex={index} browser={item} {...events} />}
    />
  );
}

interface ItemProps extends ItemEvents {
  itemIndex: number;
  browser: BrowserTab;
}

function BookmarkItem({ itemIndex, browser, onBrowserClicked, onBrowserDeleted }: ItemProps) {
  const { t } = useTranslation();
  const styles = useStyles();
  const { title } = browser;
  const { id, url } = toTabRoute(browser);
  const siteName = useDAppNameFromUrl(url);
  const domain = useDAppDomainFromUrl(url);
  const name = foreignText(title || siteName);
  const path = useTypedSelector(root => selectScreenShotPath(root, id));
  const { data: picture } = useAnswer(
    () => (path ? getScreenshotRepository().safeCheckAndReadFile(path) : undefined),
    [path],
  );
  return (
    <View style={styles.card}>
      <Touchable
        testID={`browser_tab_${itemIndex}`}
        aria-label={name}
        onPress={() => onBrowserClicked(browser)}
      >
        <Text variant="supportStrong" numberOfLines={1} style={styles.name}>
          {name}
        </Text>
        <View style={styles.picture}>
          {picture ? (
            <CachedImage source={{ uri: picture }} style={styles.image} />
          ) : (
            <>
              <Icon name="globe" color="text3" />
              <Text variant="support" color="text3" numberOfLines={1} style={styles.centred}>
                {endOf(domain, 18)}
              </Text>
            </>
          )}
        </View>
      </Touchable>
      {/* Beside the other button and not inside: VoiceOver couldn't reach it there. */}
      <Touchable
        aria-label={t('browserPage_btn_close', { name })}
        hitSlop={{ top: 0, right: 0, bottom: space.xs, left: space.xs }}
        style={styles.close}
        onPress={() => onBrowserDeleted(browser)}
      >
        <Icon name="x" size={CLOSE_SIZE} color="text3" />
      </Touchable>
    </View>
  );
}

const useStyles = makeStyles(({ colors }) => ({
  empty: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: space.l, padding: edge.text },
  centred: { maxWidth: '100%', textAlign: 'center' },
  list: { gap: space.s, padding: edge.card },
  row: { gap: space.s },
  card: {
    flex: 1,
    // A single tab has the width of one column.
    maxWidth: '48.5%',
    borderRadius: corner.card,
    overflow: 'hidden',
    backgroundColor: colors.surface,
  },
  name: { padding: space.s, paddingEnd: CLOSE_SIZE + 2 * space.s },
  close: { position: 'absolute', top: 0, end: 0, padding: space.s },
  picture: {
    height: 180,
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.xs,
    padding: space.s,
    backgroundColor: colors.surface3,
  },
  image: { width: '100%', height: 180 },
}));
