/*
 * Presents a staking product in a sheet: the provider with its yield, optional facts, a markdown
 * text and questions. The parent doesn't open it through a prop: it passes a ref, and a layout
 * effect puts the opening function there. That function stores the optional callback in state, and
 * the foot with its button is rendered only while there is one. Pressing the button closes the
 * sheet and then hands the callback to the navigation helper. Title, text and button label can
 * each come as a plain string or as a translation key, and the string wins.
 */
import { type RefObject, useLayoutEffect, useState } from 'react';
import { ScrollView, View } from 'react-native';
import type { CoinType } from '@/coins/coinType.table';
import { navigateAfterModalBackOverlayFix } from '@/features/navigation/hooks';
import { ValidatorIcon } from '@/features/staking/ValidatorItem';
import { useSpecifiedStakingInfo } from '@/services/staking/stakingHooks';
import { useCurrentRoute } from '@/state/route';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { OpenBrowserButton } from '@/ui/button/OpenBrowserButton';
import type { TextKey } from '@/ui/i18n/translations';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Sheet } from '@/ui/modal/Sheet';
import { useModalViewHeight } from '@/ui/modal/useModalViewHeight';
import { toPercentText } from '@/ui/numbers/percentText';
import { toShownFee } from '@/ui/numbers/shownAmount';
import { Text } from '@/ui/text/Text';
import { corner, edge, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { readDecimal } from '@/utils/amounts';
import { useVoidableRef } from '@/utils/hooks/useVoidableRef';
import { StakeTrackingService, trackStakeInfoViewedEvent } from '../stakeTracking';
import { FaqCollapseListView, type FaqItem } from './FaqCollapseListView';
import { StakingIntroMarkdown } from './StakingIntroMarkdown';

/** With `onConfirm`, the sheet has a button to continue. */
export type ShowStakingIntro = (onConfirm?: () => void, trackViewed?: boolean) => void;

/**
 * The ref has no function until the container's layout effect has run, so callers have to allow
 * for undefined.
 */
export const useShowStakingIntroModalRef = () => useVoidableRef<ShowStakingIntro>();

export interface StakingProviderInfo {
  name: string;
  /** Without it, the first letter of the name is shown. */
  iconUrl?: string;
  url: string;
}

interface Props {
  coinType: CoinType;
  showModalRef: RefObject<ShowStakingIntro | undefined>;
  /**
   * Wins over `titleKey`. The choice is made with `??`, so an empty string also counts as given.
   */
  title?: string;
  titleKey?: TextKey;
  description?: string;
  descriptionKey?: TextKey;
  providerInfo: StakingProviderInfo;
  /**
   * Replaces the APY from the staking info, for a product whose return differs from the coin's
   * general offer.
   */
  overrideApy?: string;
  minAmount?: { amount: string; symbol: string };
  /** How long withdrawals take. */
  waitingTime?: string;
  faqItems?: readonly FaqItem[];
  buttonText?: string;
  buttonTextKey?: TextKey;
}

/**
 * Kept outside the component so that the default is the same array on each render, not a new one
 * that looks like a change to its receiver.
 */
const NO_ITEMS: readonly FaqItem[] = [];

/** Explains a partner's product, its return and its fees before the first deposit. */
export function StakingIntroModalContainer({
  coinType,
  showModalRef,
  title,
  titleKey,
  description,
  descriptionKey,
  providerInfo,
  overrideApy,
  minAmount,
  waitingTime,
  faqItems = NO_ITEMS,
  buttonText,
  buttonTextKey = 'sk_btn_startToEarn',
}: Props) {
  const { t } = useTranslation();
  const styles = useStyles();
  const height = useModalViewHeight({ figmaModalHeight: 843 });
  const offer = useSpecifiedStakingInfo(coinType);
  const routeName = useCurrentRoute()?.routeName;
  const [visible, setVisible] = useState(false);
  // The callback of the latest opening. It isn't cleared on closing, so the foot doesn't drop out
  // while the sheet goes away; the next opening overwrites it.
  const [confirm, setConfirm] = useState<() => void>();
  const close = () => setVisible(false);

  // Without a dependency list this runs after each render, so the function in the ref sees the
  // current `visible`, route and coin. With an empty list it would keep the values of the first
  // render.
  useLayoutEffect(() => {
    showModalRef.current = (onConfirm, trackViewed) => {
      // React calls a function given to a state setter as an updater. The extra arrow makes it
      // store `onConfirm` instead of running it at once. Opening without a callback stores
      // undefined, which removes the button of an earlier opening.
      setConfirm(() => onConfirm);
      setVisible(true);
      // `visible` is still the value from the last render here, despite the setter above. A second
      // call while the sheet is open therefore updates the callback but doesn't track another
      // view.
      if (!trackViewed || visible) return;
      const validatorInfo = StakeTrackingService.getValidatorInfo(coinType);
      trackStakeInfoViewedEvent({
        fromRouteName: routeName,
        currentRouteName: routeName,
        coinType,
        validatorInfo,
      });
    };
  });

  const heading = title ?? (titleKey ? t(titleKey) : '');
  const text = description ?? (descriptionKey && t(descriptionKey));
  // The override comes first, then the staking info. A readable value gets two decimals, so "4.2"
  // becomes "4.20" before the percent formatting. If neither source gives a number, this stays
  // undefined and the sheet shows "-".
  const apy = readDecimal(overrideApy ?? offer?.maxEstAPY)?.toFixed(2);
  const { name, iconUrl, url } = providerInfo;
  return (
    <Sheet visible={visible} title={heading} onClose={close} style={{ maxHeight: height }}>
      <ScrollView style={styles.scroll} contentContainerStyle={styles.content}>
        <View style={styles.facts}>
          <View style={[styles.row, styles.wrapped]}>
            <ValidatorIcon size={20} validator={{ name, iconUrl: iconUrl ?? null }} />
            <Text variant="bodyStrong">{name}</Text>
            {!!url && <OpenBrowserButton url={url} />}
            <View style={[styles.row, styles.yield]}>
              <Text variant="bodyStrong" numeric>
                {apy === undefined ? '-' : toPercentText(apy)}
              </Text>
              <Text variant="support" color="text3">
                {t('earn_apy_label')}
              </Text>
            </View>
          </View>
          {minAmount && (
            <Fact
              title={t('cmm_minStakeAmount')}
              text={`${toShownFee(minAmount.amount)} ${minAmount.symbol}`}
            />
          )}
          {waitingTime && <Fact title={t('sk_waitingTime')} text={waitingTime} />}
        </View>
        {text && <StakingIntroMarkdown markdownText={text} />}
        <FaqCollapseListView title={t('cmm_faq')} faqItems={faqItems} />
      </ScrollView>
      {confirm && (
        <View style={styles.foot}>
          <ContainedButton
            text={buttonText ?? t(buttonTextKey)}
            testId="staking_intro_start"
            onClicked={() => {
              // Closing comes first, so that the sheet isn't left open over the page the callback
              // leads to.
              close();
              navigateAfterModalBackOverlayFix(confirm);
            }}
          />
        </View>
      )}
    </Sheet>
  );
}

/**
 * One row of the facts box. The value takes the width that the title leaves and is aligned to the
 * right, so values line up below each other.
 */
function Fact({ title, text }: { title: string; text: string }) {
  const styles = useStyles();
  return (
    <View style={styles.row}>
      <Text variant="support" color="text3">
        {title}
      </Text>
      <Text variant="support" numeric style={styles.end}>
        {text}
      </Text>
    </View>
  );
}

/**
 * `scroll` doesn't grow but may shrink: a short text keeps the sheet low, while a long one scrolls
 * within the maximum height and leaves room for the foot.
 */
const useStyles = makeStyles(({ colors }) => ({
  scroll: { flexGrow: 0, flexShrink: 1 },
  content: { gap: space.l, paddingHorizontal: edge.text, paddingTop: space.xs, paddingBottom: space.l },
  facts: { gap: space.s, padding: space.m, borderRadius: corner.card, backgroundColor: colors.surface3 },
  row: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  wrapped: { flexWrap: 'wrap' },
  yield: { marginStart: 'auto' },
  end: { flex: 1, textAlign: 'right' },
  foot: { paddingHorizontal: edge.card, paddingVertical: space.m },
}));
