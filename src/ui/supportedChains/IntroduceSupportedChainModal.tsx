/*
 * Fills a `Sheet` with a description and two groups of chains, each drawn by `Chains` as a title
 * above wrapping chips with an icon and a name. The parent owns the visibility: closing only asks
 * for a change through `setVisible`. Content that is higher than the sheet's limit scrolls.
 */
import { ScrollView, useWindowDimensions, View } from 'react-native';
import type { CoinType } from '@/coins/coinType.table';
import { CoinUiUtils } from '@/ui/coinIcon/CoinUiUtils';
import { WalletIcon } from '@/ui/coinIcon/WalletIcon';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Sheet } from '@/ui/modal/Sheet';
import { Text } from '@/ui/text/Text';
import { makeStyles } from '@/ui/theme/useTheme';

interface Props {
  visible: boolean;
  /**
   * Only called with false here. Opening the sheet is up to the parent.
   */
  setVisible: (visible: boolean) => void;
  title: string;
  description: string;
  /**
   * Must not contain a chain twice, since the coin type is the React key of its chip. The same
   * goes for the list below.
   */
  supportedChains: readonly CoinType[];
  /** Chains that will be supported later. */
  developingChains: readonly CoinType[];
}

/** Explains a feature and lists its supported chains. */
export function IntroduceSupportedChainModal({
  visible,
  setVisible,
  title,
  description,
  supportedChains,
  developingChains,
}: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  // Follows the window, for example after a rotation. At a height of 800, the sheet gets at most
  // 680.
  const { height } = useWindowDimensions();
  const close = () => setVisible(false);
  return (
    <Sheet visible={visible} title={title} onClose={close} style={{ maxHeight: height * 0.85 }}>
      <ScrollView
        style={styles.scroll}
        contentContainerStyle={styles.body}
        showsVerticalScrollIndicator={false}
      >
        <Text color="text2">{description}</Text>
        <Chains title={t('supportedChains_title_supported')} coinTypes={supportedChains} />
        <Chains title={t('supportedChains_title_developing')} coinTypes={developingChains} />
      </ScrollView>
    </Sheet>
  );
}

function Chains({ title, coinTypes }: { title: string; coinTypes: readonly CoinType[] }) {
  const styles = useStyles();
  // Leaves out the title too, so that an empty list doesn't show a heading with nothing below it.
  // The hook above must stay before this return.
  if (!coinTypes.length) return null;
  return (
    <View style={styles.section}>
      <Text variant="supportStrong" color="text3">
        {title}
      </Text>
      <View style={styles.chains}>
        {coinTypes.map(coinType => (
          <View key={coinType} style={styles.chain}>
            <WalletIcon coinType={coinType} size={24} />
            <Text variant="supportStrong">{CoinUiUtils.getUiChainLabelDefaultCoin(coinType)}</Text>
          </View>
        ))}
      </View>
    </View>
  );
}

/**
 * A scroll view grows by default. `flexGrow: 0` in `scroll` keeps it as high as its content, so
 * that a short list doesn't stretch it.
 */
const useStyles = makeStyles(({ colors }) => ({
  scroll: { flexGrow: 0 },
  body: { gap: 24, paddingHorizontal: 24, paddingTop: 8, paddingBottom: 24 },
  section: { gap: 12 },
  chains: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  chain: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    padding: 6,
    paddingEnd: 12,
    borderRadius: 18,
    backgroundColor: colors.surface3,
  },
}));
