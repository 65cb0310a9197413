/*
 * Shows a sheet in which one of the offers can be chosen. Each quote becomes a row of a radio
 * group, in the order in which the parent passes them. Pressing a row reports the provider's key
 * and closes the sheet; the parent keeps the choice and hands it back as `selected`.
 */
import { ScrollView } from 'react-native';
import { type ExchangeQuote, isCouldSwap } from '@/services/swap/quotes';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Row } from '@/ui/list/Row';
import { Sheet } from '@/ui/modal/Sheet';
import { useFiatSymbol } from '@/ui/numbers/useFiatSymbol';
import { Text } from '@/ui/text/Text';
import { space } from '@/ui/theme/scale';
import { getFeeText, getLeastText, getLimitText, getMinimumText, getReceivedText } from './offerTexts';
import { CampaignOnGoingTag } from './ProviderFragment';
import { ProviderIcon } from './ProviderIcon';

interface Props {
  visible: boolean;
  quotes: readonly ExchangeQuote[];
  /**
   * Compared by identity: it must be an object out of `quotes`. A copy with the same values would
   * leave all rows unmarked.
   */
  selected?: ExchangeQuote;
  onClose: () => void;
  onSelect: (providerKey: string) => void;
}

/** All offers, with the expected and minimum return, the fee and the minimum amount. */
export function ProviderSelectorModal({ visible, quotes, selected, onClose, onSelect }: Props) {
  const { t } = useTranslation();
  const title = t('swap_offer_choose');
  return (
    <Sheet visible={visible} title={title} onClose={onClose}>
      <ScrollView
        role="radiogroup"
        style={{ flexGrow: 0, flexShrink: 1 }}
        contentContainerStyle={{ paddingBottom: space.m }}
      >
        {quotes.map(quote => (
          <ProviderRow
            key={quote.providerInfo.providerKey}
            quote={quote}
            isSelected={quote === selected}
            onPress={() => {
              // The key is reported before the sheet is told to close, so the parent knows the
              // choice by then.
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

/**
 * An offer that can't be swapped is still listed, but disabled, so that its red limit text can
 * tell the reason.
 */
function ProviderRow({ quote, isSelected, onPress }: RowProps) {
  const { t } = useTranslation();
  const fiatSymbol = useFiatSymbol();
  const { providerInfo } = quote;
  const limitText = getLimitText(quote);
  // One line for each fact. The minimum amount is left out where a limit text is shown; the false
  // it leaves behind is filtered out before joining, so no empty line remains.
  const facts = [
    t('swap_offer_atLeast', { amount: getLeastText(quote) }),
    t('swap_offer_fee', { amount: getFeeText(quote, fiatSymbol) }),
    !limitText && getMinimumText(quote),
  ];
  return (
    <Row
      icon={<ProviderIcon provider={providerInfo} />}
      title={providerInfo.name}
      value={getReceivedText(quote)}
      detail={facts.filter(Boolean).join('\n')}
      note={
        <>
          {limitText && (
            <Text variant="support" color="error" numeric>
              {limitText}
            </Text>
          )}
          <CampaignOnGoingTag visible={providerInfo.displayCampaignOnGoingTag} />
        </>
      }
      isChosen={isSelected}
      disabled={!isCouldSwap(quote)}
      testID={`swap_provider_${providerInfo.providerKey}`}
      onPress={onPress}
    />
  );
}
