/*
 * Draws the card for the selected swap offer, or what stands in its place while there is none.
 * `ProviderFragment` picks one of three bodies by status: the offer itself, a grey shape while
 * loading, or a note with a text. All of them use the same card style, whose minimum height is
 * worked out from the rows of a full offer. The fragment keeps no state: presses go back to the
 * parent through the callbacks. The texts of an offer come from the functions in `offerTexts`,
 * which the list of providers uses too.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { type ExchangeQuote, isSlippageHigh } from '@/services/swap/quotes';
import { TextButton } from '@/ui/button/TextButton';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { LoadingShape, ShapeBar } from '@/ui/list/LoadingShape';
import { Row } from '@/ui/list/Row';
import { UNKNOWN_AMOUNT } from '@/ui/numbers/localNumbers';
import { toPercentText } from '@/ui/numbers/percentText';
import { useFiatSymbol } from '@/ui/numbers/useFiatSymbol';
import { LiveView } from '@/ui/status/Live';
import { StatusLabel, StatusLabelType } from '@/ui/status/StatusLabel';
import { Text } from '@/ui/text/Text';
import { corner, height, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';
import {
  getFeeText,
  getFeeTitle,
  getLeastText,
  getLimitText,
  getMinimumText,
  getRateText,
} from './offerTexts';
import { ProviderIcon } from './ProviderIcon';
import { ProviderListStatus } from './useSwapQuotes';

interface Props {
  /**
   * Needed only with the status `HasProvider`; the other states are drawn without it.
   */
  quote?: ExchangeQuote;
  status: ProviderListStatus;
  /** Fixed rates have no slippage. */
  isFixed: boolean;
  onChangeProvider: () => void;
  onChangeSlippage: () => void;
  /**
   * Offered only after a failure, where the same request may work the next time.
   */
  onRetry: () => void;
}

/** The selected offer. Its height is the same in all states, so that nothing around it moves. */
export function ProviderFragment({ quote, status, onRetry, ...offer }: Props) {
  const { t } = useTranslation();
  const styles = useStyles();
  // The quote is checked as well because `Offer` can't do without one, and the check narrows its
  // type.
  if (status === ProviderListStatus.HasProvider && quote) return <Offer quote={quote} {...offer} />;
  if (status === ProviderListStatus.Loading) return <OfferShape />;
  if (status === ProviderListStatus.Idle) return <Note text={t('swap_offer_idle')} />;
  // Loading and idle have returned by now. A failure gets its own text and a button to try again;
  // what remains says that the pair isn't supported and has no button, as repeating wouldn't
  // change that.
  const hasFailed = status === ProviderListStatus.Failed;
  return (
    <Note text={t(hasFailed ? 'swap_offer_failed' : 'cmm_error_message_notSupportThisPair')} isError>
      {hasFailed && <TextButton textKey="btn_tryAgain" style={styles.retry} onClicked={onRetry} />}
    </Note>
  );
}

/**
 * A text in the middle of an otherwise empty card. It is a live region with the role of a status,
 * so that screen readers can announce a change that moves no focus. Children, such as the retry
 * button, stand below the text.
 */
function Note({ text, isError, children }: { text: string; isError?: boolean; children?: ReactNode }) {
  const styles = useStyles();
  return (
    <LiveView style={[styles.card, styles.centred]} role="status">
      <Text variant="support" color={isError ? 'text2' : 'text3'} style={styles.note}>
        {text}
      </Text>
      {children}
    </LiveView>
  );
}

/**
 * The head names the provider and opens the choice of another; below it stand four rows of
 * figures. `CARD` counts on exactly four, and `OfferShape` draws as many, so a row added here must
 * be added in both.
 */
function Offer({
  quote,
  isFixed,
  onChangeProvider,
  onChangeSlippage,
}: Pick<Props, 'isFixed' | 'onChangeProvider' | 'onChangeSlippage'> & { quote: ExchangeQuote }) {
  const { t } = useTranslation();
  const styles = useStyles();
  const fiatSymbol = useFiatSymbol();
  const { providerInfo, slippage } = quote;
  // Set if the amount breaks one of the offer's limits. It then takes the place of the minimum
  // amount in the head and turns that line red, so the card needs no extra line for it.
  const limitText = getLimitText(quote);
  return (
    <View style={styles.card}>
      <Row
        icon={<ProviderIcon provider={providerInfo} />}
        title={
          <View style={styles.name}>
            <Text variant="bodyStrong" numberOfLines={1} style={styles.shrink}>
              {providerInfo.name}
            </Text>
            <CampaignOnGoingTag visible={providerInfo.displayCampaignOnGoingTag} />
          </View>
        }
        detail={
          <Text variant="support" color={limitText ? 'error' : 'text3'} numeric numberOfLines={1}>
            {limitText ?? getMinimumText(quote)}
          </Text>
        }
        end={<Icon name="chevron-down" size={20} color="text3" />}
        inset={0}
        style={styles.head}
        testID="swap_provider"
        onPress={onChangeProvider}
      />
      <ServiceProviderItem title={t('swap_offer_rate')} content={getRateText(quote)} />
      <ServiceProviderItem title={t('swap_offer_least')} content={getLeastText(quote)} isStrong />
      <ServiceProviderItem title={getFeeTitle(quote)} content={getFeeText(quote, fiatSymbol)} />
      <ServiceProviderItem
        title={t('ex_title_slippageSetting')}
        content={slippage ? toPercentText(slippage) : UNKNOWN_AMOUNT}
        isWarning={isSlippageHigh(quote)}
        onPress={isFixed ? undefined : onChangeSlippage}
      />
    </View>
  );
}

/**
 * Also used by the list of providers. Draws nothing if not visible, so callers can place it
 * without a condition.
 */
export const CampaignOnGoingTag = ({ visible }: { visible: boolean }) => {
  const { t } = useTranslation();
  return visible ? <StatusLabel status={StatusLabelType.Info} text={t('swap_offer_campaign')} /> : null;
};

interface ItemProps {
  title: string;
  content: string;
  isStrong?: boolean;
  isWarning?: boolean;
  /**
   * Its presence alone turns the row into a button and colours its content as one.
   */
  onPress?: () => void;
}

/**
 * One row with a title and a figure. A warning outranks the colour of a button: a high slippage is
 * red even where it can be pressed. The title takes the free width, and the figure stays on one
 * line.
 */
function ServiceProviderItem({ title, content, isStrong, isWarning, onPress }: ItemProps) {
  const styles = useStyles();
  const row = (
    <>
      <Text variant="support" color="text3" style={styles.fill}>
        {title}
      </Text>
      <Text
        variant={isStrong ? 'bodyStrong' : 'support'}
        color={isWarning ? 'error' : onPress ? 'highlight' : 'text1'}
        numeric
        numberOfLines={1}
      >
        {content}
      </Text>
    </>
  );
  // With a fixed rate the slippage row ends up here, too, since `Offer` then passes no `onPress`.
  if (!onPress) return <View style={styles.row}>{row}</View>;
  // The test id can be fixed because slippage is the only row that gets an `onPress`. The slop of
  // 6 on each side makes the 32 high row 44 high to the touch.
  return (
    <Touchable style={styles.row} hitSlop={6} testID="swap_slippage" onPress={onPress}>
      {row}
    </Touchable>
  );
}

/**
 * Mirrors the build of `Offer`: a head with an icon and four rows, in the same styles, so that the
 * real figures appear where the bars were.
 */
function OfferShape() {
  const styles = useStyles();
  return (
    <View style={styles.card}>
      <LoadingShape>
        <View style={styles.head}>
          <ShapeBar style={styles.icon} />
          <ShapeBar style={styles.long} />
        </View>
        {[0, 1, 2, 3].map(row => (
          <View key={row} style={styles.row}>
            <View style={styles.fill}>
              <ShapeBar style={styles.short} />
            </View>
            <ShapeBar style={styles.long} />
          </View>
        ))}
      </LoadingShape>
    </View>
  );
}

const ROW = 32;
/**
 * The head, four rows and the padding above and below. The rows alone make 4 × 32 = 128. It must
 * follow every change to the rows of `Offer`, or the card would change its height between states.
 */
const CARD = height.input + 4 * ROW + 2 * space.xs;

const useStyles = makeStyles(({ colors }) => ({
  fill: { flex: 1, minWidth: 0 },
  shrink: { flexShrink: 1 },
  card: {
    minHeight: CARD,
    paddingHorizontal: space.m,
    paddingVertical: space.xs,
    borderRadius: corner.card,
    backgroundColor: colors.surface,
  },
  centred: { alignItems: 'center', justifyContent: 'center' },
  note: { textAlign: 'center', maxWidth: 260 },
  retry: { marginTop: space.xs },
  head: { flexDirection: 'row', alignItems: 'center', gap: space.s, minHeight: 0, height: height.input },
  name: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  row: { flexDirection: 'row', alignItems: 'center', gap: space.s, height: ROW },
  icon: { width: 36, height: 36, borderRadius: 18 },
  short: { width: 72, height: 12 },
  long: { width: 112, height: 14 },
}));
