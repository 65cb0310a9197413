import { ScrollView, useWindowDimensions, View } from 'react-native';
import { type ExchangeQuote, isCouldSwap } from '@/services/swap/quotes';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Sheet } from '@/ui/modal/Sheet';
import { useFiatSymbol } from '@/ui/numbers/useFiatSymbol';
import { RadioMark } from '@/ui/radioButton/RadioButton';
import { Text } from '@/ui/text/Text';
import { edge, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';
import { getFeeText, getLeastText, getLimitText, getMinimumText, getReceivedText } from './offerTexts';
import { CampaignOnGoingTag } from './ProviderFragment';
import { ProviderIcon } from './ProviderIcon';

const NARROW = 360;

interface Props {
  visible: boolean;
  quotes: readonly ExchangeQuote[];
  selected?: ExchangeQuote;
  onClose: () => void;
  onSelect: (providerKey: string) => void;
}

/** All offers, with the expected and minimum return, the fee and the minimum amount. */
export function ProviderSelectorModal({ visible, quotes, selected, onClose, onSelect }: Props) {
  const { t } = useTranslation();
  const styles = useStyles();
  const title = t('swap_offer_choose');
  return (
    <Sheet visible={visible} title={title} onClose={onClose}>
      <ScrollView style={styles.scroll} contentContainerStyle={styles.rows}>
        {quotes.map(quote => (
          <ProviderRow
            key={quote.providerInfo.providerKey}
            quote={quote}
            isSelected={quote === selected}
            onPress={() => {
              onSelect(quote.providerInfo.providerKey);
              onClose();
            }}
          />
        ))}
      </ScrollView>
    </Sheet>
  );
}

interface RowProps {
  quote: ExchangeQuote;
  isSelected: boolean;
  onPress: () => void;
}

function ProviderRow({ quote, isSelected, onPress }: RowProps) {
  const { t } = useTranslation();
  const styles = useStyles();
  const fiatSymbol = useFiatSymbol();
  const { providerInfo } = quote;
  const limitText = getLimitText(quote);
  // Two columns if the screen is wide enough.
  const line = useWindowDimensions().width < NARROW ? styles.narrow : styles.line;
  return (
    <Touchable
      role="radio"
      aria-checked={isSelected}
      disabled={!isCouldSwap(quote)}
      style={styles.row}
      testID={`swap_provider_${providerInfo.providerKey}`}
      onPress={onPress}
    >
      <ProviderIcon provider={providerInfo} />
      <View style={styles.texts}>
        <View style={line}>
          <Text variant="bodyStrong" numberOfLines={1} style={styles.name}>
            {providerInfo.name}
          </Text>
          <Text variant="bodyStrong" numeric color={limitText ? 'text3' : 'text1'} style={styles.end}>
            {getReceivedText(quote)}
          </Text>
        </View>
        <View style={line}>
          <View style={styles.name}>
            <CampaignOnGoingTag visible={providerInfo.displayCampaignOnGoingTag} />
          </View>
          <Text variant="support" color="text3" numeric style={styles.end}>
            {t('swap_offer_atLeast', { amount: getLeastText(quote) })}
          </Text>
        </View>
        <View style={line}>
          <Text variant="support" color="text3" numeric style={styles.name}>
            {t('swap_offer_fee', { amount: getFeeText(quote, fiatSymbol) })}
          </Text>
          <Text variant="support" color={limitText ? 'error' : 'text3'} numeric style={styles.end}>
            {limitText ?? getMinimumText(quote)}
          </Text>
        </View>
      </View>
      <RadioMark isSelected={isSelected} />
    </Touchable>
  );
}

const useStyles = makeStyles(() => ({
  scroll: { flexGrow: 0, flexShrink: 1 },
  rows: { paddingBottom: space.m },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    minHeight: 88,
    paddingHorizontal: edge.text,
    paddingVertical: space.xs,
  },
  texts: { flex: 1, gap: 2, minWidth: 0 },
  // Wraps long texts instead of cutting them.
  line: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: space.xs,
    minHeight: 20,
  },
  narrow: { gap: 2 },
  name: { flexShrink: 1 },
  end: { flexShrink: 1 },
}));
