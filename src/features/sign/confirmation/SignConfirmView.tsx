/*
 * Lays out the confirmation sheet: a header and a footer that stay in place, and between them a
 * body that scrolls. The sheet takes out the props it needs itself and passes the rest on to
 * ConfirmView. The footer gets some of those same values, to decide whether a statement has to be
 * ticked and how the confirm button looks. The tick is kept in the footer; the decision leaves
 * through onConfirm and onReject, and nothing is signed here.
 */
import { type ReactNode, useState } from 'react';
import { ScrollView, type StyleProp, useWindowDimensions, View, type ViewStyle } from 'react-native';
import { useReducedMotion } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { RiskLevel, UiDisplayType } from '@/chains/wallet/kinds';
import { fitLabel } from '@/ui/button/fitLabel';
import { TwoHorizontalButtons } from '@/ui/button/TwoHorizontalButtons';
import { Checkbox } from '@/ui/checkbox/boxCheckbox';
import { RevealContext, useReveal } from '@/ui/form/revealError';
import { BackHeader } from '@/ui/header/BackHeader';
import { HeaderBtnType } from '@/ui/header/HeaderButton';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { icInfo as InfoIcon } from '@/ui/icon/Icon';
import { CommonTestIds } from '@/ui/testIds.table';
import { Text } from '@/ui/text/Text';
import { corner, edge, height, space } from '@/ui/theme/scale';
import { makeStyles, useTheme } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';
import { readDecimal } from '@/utils/amounts';
import { getNftStatement } from './approval/ApproveInfoCard';
import type { ApproveInfo } from './approval/useApproveInfoUseCase';
import { ConfirmView, type ConfirmViewProps } from './ConfirmView';

interface Props extends ConfirmViewProps {
  title?: string;
  /** The default is "Reject". */
  leftButtonText?: string;
  rightButtonText?: string;
  /**
   * Needed but not enough: for an approval, the footer also waits for the tick.
   */
  isConfirmEnabled?: boolean;
  /**
   * Shows the right button as loading.
   */
  isConfirmed?: boolean;
  onConfirm: () => void;
  onReject: () => void;
  /**
   * Comes last in the style list, so it overrides the sheet's own values. The container uses it to
   * set a height in place of the 90% below.
   */
  style?: StyleProp<ViewStyle>;
  /** Fills the screen, and can only be closed with "reject". */
  isFullHeight?: boolean;
  headerRightButton?: ReactNode;
}

/** The sheet in which the user checks a request, and confirms or rejects it. */
export function SignConfirmView({
  title,
  leftButtonText,
  rightButtonText,
  isConfirmEnabled = true,
  isConfirmed = false,
  onConfirm,
  onReject,
  style,
  isFullHeight = false,
  headerRightButton,
  ...body
}: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  const { top } = useSafeAreaInsets();
  // The inner function limits how far the body scrolls when something opens in it. If height.touch
  // were 44, below = 120 and above = -300 would give min(120, 256) = 120, while above = -100 would
  // give min(120, 56) = 56. A negative outcome becomes 0, so it does not scroll back. The second
  // argument is false if the user has asked for reduced motion.
  const { reveal, scrollProps } = useReveal(
    // What was pressed to open it stays in sight above it.
    (below, above) => Math.max(0, Math.min(below, -above - height.touch)),
    !useReducedMotion(),
  );
  // At full height the sheet reaches the top of the screen, so it loses its round corners and adds
  // the safe area inset to its padding. Otherwise the inset is left out, as the sheet starts
  // lower.
  return (
    <View
      style={[
        styles.sheet,
        isFullHeight && { height: '100%', borderTopLeftRadius: 0, borderTopRightRadius: 0 },
        { paddingTop: space.xs + (isFullHeight ? top : 0) },
        style,
      ]}
    >
      <ModalHeader
        title={title ?? t('cmm_confirm_transaction')}
        onReject={onReject}
        hideHeaderBtn={isFullHeight}
        rightButton={headerRightButton}
      />
      <ScrollView
        {...scrollProps}
        style={styles.scroll}
        contentContainerStyle={styles.content}
        showsVerticalScrollIndicator={false}
      >
        <RevealContext value={reveal}>
          <ConfirmView {...body} />
        </RevealContext>
        <AnnounceCard />
      </ScrollView>
      <TwoButtonsWithRiskConfrimation
        leftButtonText={leftButtonText}
        rightButtonText={rightButtonText ?? t('cmm_confirm')}
        rightButtonDisable={!isConfirmEnabled}
        rightButtonLoading={isConfirmed}
        uiDisplayType={body.uiDisplayType}
        approveInfo={body.approveInfo}
        isDangerous={
          body.dappInfo?.dangerous || body.notices?.some(({ riskLevel }) => riskLevel === RiskLevel.High)
        }
        onConfirm={onConfirm}
        onReject={onReject}
      />
    </View>
  );
}

interface HeaderProps {
  title: string;
  onReject: () => void;
  hideHeaderBtn?: boolean;
  rightButton?: ReactNode;
}

/**
 * Closing the sheet is the same as rejecting, as the close button calls onReject. With
 * hideHeaderBtn the title stays but that button goes, which leaves the left button of the footer.
 */
function ModalHeader({ title, onReject, hideHeaderBtn = false, rightButton }: HeaderProps) {
  const styles = useStyles();
  return (
    <View style={styles.aboveBody}>
      <BackHeader
        title={title}
        color="transparent"
        backBtnType={hideHeaderBtn ? HeaderBtnType.none : HeaderBtnType.close}
        onBackPressed={onReject}
        rightComponent={rightButton}
      />
    </View>
  );
}

/**
 * Sits at the end of the scrolled content. With a short body, flexGrow and space-between push it
 * down to the footer; with a long one, it comes into view only after scrolling.
 */
function AnnounceCard() {
  const styles = useStyles();
  const { t } = useTranslation();
  const { colors } = useTheme();
  return (
    <View style={styles.announce}>
      <InfoIcon width={20} height={20} fill={colors.text3} />
      <Text variant="support" color="text3" style={styles.text}>
        {t('sk_1_con_des_riskAnnounce')}
      </Text>
    </View>
  );
}

/** These grant rights that last until they are revoked, so the user must tick a box first. */
const NEED_STATEMENT: readonly UiDisplayType[] = [
  UiDisplayType.Approve,
  UiDisplayType.ApproveSingleNFT,
  UiDisplayType.ApproveAllNFT,
];

interface FooterProps {
  leftButtonText?: string;
  rightButtonText: string;
  rightButtonDisable?: boolean;
  rightButtonLoading?: boolean;
  uiDisplayType: UiDisplayType;
  approveInfo?: ApproveInfo;
  /**
   * Only makes the confirm button quieter. It does not disable it.
   */
  isDangerous?: boolean;
  onConfirm: () => void;
  onReject: () => void;
}

/** The width of each button, without its padding. */
const useButtonRoom = () => (useWindowDimensions().width - 2 * edge.card - space.m) / 2 - 2 * space.xs;

/**
 * Draws the two buttons and, for approvals, the statement above them. The confirm button is
 * blocked by rightButtonDisable or by a missing tick, each on its own; the reject button is
 * blocked by neither.
 */
export function TwoButtonsWithRiskConfrimation({
  leftButtonText,
  rightButtonText,
  rightButtonDisable = false,
  rightButtonLoading,
  uiDisplayType,
  approveInfo,
  isDangerous,
  onConfirm,
  onReject,
}: FooterProps) {
  const styles = useStyles();
  const { t } = useTranslation();
  // Starts unticked whenever the footer is mounted, so agreeing to one request does not carry over
  // to a newly opened sheet.
  const [isTicked, setIsTicked] = useState(false);
  // The room follows from the window: if edge.card and space.m were 16 and space.xs 8, a width of
  // 390 would leave (390 - 32 - 16) / 2 - 16 = 155 for the text. Both the text and the style of
  // the result have to be used, as they are fitted together.
  const label = fitLabel(rightButtonText, { width: useButtonRoom(), height: height.button - space.xs });
  const nftInfo = approveInfo?.nftInfo;
  // An allowance of zero revokes an earlier one.
  const isRevoked = !nftInfo && !!readDecimal(approveInfo?.amount)?.isZero();
  // With the type Approve, an amount of 5 needs the tick, and an amount of 0 does not, as it
  // grants nothing. An NFT approval is not treated as revoked, whatever its amount. While the NFT
  // is unknown there is no statement and so no box, but this is already true, which keeps the
  // confirm button disabled until the user can read what to agree to.
  const needsStatement = NEED_STATEMENT.includes(uiDisplayType) && !isRevoked;
  // Unknown until the NFT is.
  const statement =
    uiDisplayType === UiDisplayType.Approve
      ? t('tx_des_checkApproveStatement')
      : nftInfo && getNftStatement(nftInfo);
  // Shared by the box and the text beside it, so that a press on either has the same effect.
  const toggle = () => setIsTicked(!isTicked);
  return (
    <View style={[styles.footer, needsStatement && styles.divided]}>
      {needsStatement && (
        <View style={styles.statement}>
          {statement && (
            <>
              <Checkbox isSelected={isTicked} onPress={toggle} label={statement} />
              {/* The box has the same name. */}
              <Touchable aria-hidden tabIndex={-1} pressedOpacity={1} style={styles.text} onPress={toggle}>
                <Text variant="support" color="text2">
                  {statement}
                </Text>
              </Touchable>
            </>
          )}
        </View>
      )}
      <TwoHorizontalButtons
        height={height.button}
        leftButtonText={leftButtonText ?? t('cmm_reject')}
        onLeftButtonClicked={onReject}
        rightButtonText={label.text}
        rightTextStyle={label.style}
        onRightButtonClicked={onConfirm}
        rightButtonTestId={`${CommonTestIds.cmm_btn_confirm}_transaction`}
        isRightButtonQuiet={isDangerous}
        rightButtonDisable={rightButtonDisable || (needsStatement && !isTicked)}
        rightButtonLoading={rightButtonLoading}
      />
    </View>
  );
}

/**
 * The minHeight of the statement row holds its place while the text is still unknown, so the
 * buttons move less when it appears.
 */
const useStyles = makeStyles(({ colors }) => ({
  sheet: {
    width: '100%',
    height: '90%',
    overflow: 'hidden',
    borderTopLeftRadius: corner.sheet,
    borderTopRightRadius: corner.sheet,
    backgroundColor: colors.surface,
  },
  /** The hint of the MEV button overlaps the body. */
  aboveBody: { zIndex: 1 },
  scroll: { flex: 1 },
  content: { flexGrow: 1, justifyContent: 'space-between' },
  announce: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    paddingHorizontal: edge.text,
    paddingVertical: space.xs,
  },
  text: { flex: 1 },
  footer: { paddingTop: space.s, paddingBottom: space.m, gap: space.s },
  divided: { borderTopWidth: 1, borderColor: colors.divider },
  statement: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    paddingHorizontal: edge.card,
    minHeight: height.touch,
  },
}));
