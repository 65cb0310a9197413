/*
 * Supplies the recommended sites to the browser's screens and draws one of them as a pressable
 * row. The sites are read from the store, and loading is a separate step that the caller starts.
 */
import { useDispatchFetchDappList } from '@/services/dapps/fetchDappList';
import { type DappWebsite, useDappWebsites } from '@/state/browser';
import { Icon } from '@/ui/icon/Icon';
import { CachedImage } from '@/ui/image/CachedImage';
import { Row } from '@/ui/list/Row';
import { corner } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { foreignText } from '@/utils/foreignText';
import { useTask } from '@/utils/hooks/useTask';

/** The recommended sites. The stored ones are kept until newer ones have loaded. */
export function useFetchDappWebsites() {
  // The result of `fetch` isn't returned, so a caller can show the stored sites beside an `error`.
  const { fetch, error } = useTask(useDispatchFetchDappList());
  return { dappWebsites: useDappWebsites(), loadDappList: fetch, error };
}

interface Props {
  website: DappWebsite;
  onPressWebsite: (website: DappWebsite) => void;
}

/**
 * An empty `logoUrl` becomes undefined, so the image gets no address instead of an empty one. The
 * name comes from outside and passes through `foreignText` before it is shown.
 */
export function ExplorerDappCardView({ website, onPressWebsite }: Props) {
  const styles = useStyles();
  return (
    <Row
      icon={
        <CachedImage
          source={{ uri: website.logoUrl || undefined }}
          style={styles.logo}
          containerStyle={styles.place}
          defaultImageComponent={<Icon name="globe" color="text3" />}
        />
      }
      title={foreignText(website.name)}
      hasArrow
      inset={0}
      onPress={() => onPressWebsite(website)}
    />
  );
}

const LOGO = 64;

const useStyles = makeStyles(({ colors }) => ({
  logo: { width: LOGO, height: LOGO },
  place: { borderRadius: corner.card, overflow: 'hidden', backgroundColor: colors.surface3 },
}));
