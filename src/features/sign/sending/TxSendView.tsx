/*
 * Draws the sheet that follows a payment from sending to its outcome. The caller owns the state:
 * it passes a status, texts that are ready to show and the buttons, and a new status swaps the
 * mark and texts while the same modal stays mounted. Mark, texts, details and the contact button
 * scroll together, whereas the caller's buttons sit below the scrolling part. ReturnButton is a
 * button for that place, but the sheet doesn't insert it itself.
 */
import type { ReactNode } from 'react';
import { ActivityIndicator, ScrollView, View } from 'react-native';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { TextButton } from '@/ui/button/TextButton';
import type { UiDetailItem } from '@/ui/detail/detailItem';
import { toListText } from '@/ui/i18n/listText';
import { Icon } from '@/ui/icon/Icon';
import type { IconName } from '@/ui/icon/icons.table';
import ModalView from '@/ui/modal/ModalView';
import { useFittingSize } from '@/ui/numbers/useFittingSize';
import { Text } from '@/ui/text/Text';
import { corner, edge, face, height, space } from '@/ui/theme/scale';
import type { SolidColorRole } from '@/ui/theme/useColors';
import { makeStyles, useTheme } from '@/ui/theme/useTheme';
import { useTransactionInfo } from '../confirmation/changes/transactionInfo';
import { TransactionDetailCard } from '../confirmation/details/TransactionDetailCard';

/**
 * While it is 'sending', the texts have no role. The other three give them the role 'status',
 * which marks them as an outcome for screen readers. Only 'done' enables the button that adds a
 * contact.
 */
export type SendStatus = 'sending' | 'done' | 'unclear' | 'refused';

interface Props {
  status: SendStatus;
  /**
   * With a subtitle it is drawn as body text above it. Alone, it takes the title style itself.
   */
  titleText?: string;
  /**
   * Names the sheet if there is no title. The message then gets an empty string in its place, so
   * that the same words aren't given twice.
   */
  subtitleText?: string;
  /** Such as "To Maya". */
  recipientText?: string;
  hintText?: string;
  detailItems: readonly UiDetailItem[];
  /** Only for recipients that aren't contacts yet. Works once the payment is sent. */
  onPressAddNewContact?: () => void;
  /** The buttons at the bottom. */
  children: ReactNode;
}

/**
 * Each entry holds the icon, its colour and the colour of the circle behind it, in this order.
 * Because the type excludes only 'sending', a new status doesn't compile until it has an entry
 * here.
 */
const MARKS: Readonly<Record<Exclude<SendStatus, 'sending'>, [IconName, SolidColorRole, SolidColorRole]>> = {
  done: ['check', 'success', 'statusBarBgSuccess'],
  unclear: ['clock', 'warning', 'statusBarBgWarning'],
  refused: ['triangle-alert', 'error', 'statusBarBgError'],
};

/** One sheet for sending, success and failure: its content changes in place. */
export function TxSendView({
  status,
  titleText = '',
  subtitleText = '',
  recipientText = '',
  hintText = '',
  detailItems,
  onPressAddNewContact,
  children,
}: Props) {
  const styles = useStyles();
  const { colors } = useTheme();
  // The last argument is the room lost at both sides: the padding of the panel plus that of the
  // texts. Change it together with those two styles, or the size is worked out for a wrong width.
  // The result comes after the amount style in the list below, so it wins over the font size
  // there.
  const size = useFittingSize(subtitleText, styles.amount, 2 * (edge.card + space.xs));
  return (
    <ModalView
      visible
      name={useTransactionInfo().sheetName}
      label={titleText || subtitleText}
      message={toListText([titleText && subtitleText, recipientText, hintText])}
      bottomSafeAreaColor={colors.surface}
    >
      <View style={styles.panel}>
        <ScrollView contentContainerStyle={styles.content} showsVerticalScrollIndicator={false}>
          <Mark status={status} />
          <View style={styles.texts} role={status === 'sending' ? undefined : 'status'}>
            {!!titleText && (
              <Text variant={subtitleText ? 'body' : 'title'} style={styles.centred}>
                {titleText}
              </Text>
            )}
            {!!subtitleText && (
              <Text variant="title" numeric testID="tx_send_result_subtitle" style={[styles.amount, size]}>
                {subtitleText}
              </Text>
            )}
            {!!recipientText && (
              <Text color="text2" style={styles.centred}>
                {recipientText}
              </Text>
            )}
            {!!hintText && (
              <Text color="text2" style={styles.centred}>
                {hintText}
              </Text>
            )}
          </View>
          <TransactionDetailCard items={detailItems} />
          {onPressAddNewContact && (
            <TextButton
              textKey="tx_btn_addContact"
              disabled={status !== 'done'}
              onClicked={onPressAddNewContact}
            />
          )}
        </ScrollView>
        {children}
      </View>
    </ModalView>
  );
}

/**
 * Spinner and icons share one circle of 64, so the texts below don't move when the status changes.
 */
function Mark({ status }: { status: SendStatus }) {
  const styles = useStyles();
  const { colors } = useTheme();
  if (status === 'sending')
    return (
      <View style={[styles.mark, { backgroundColor: colors.surface2Legacy }]}>
        <ActivityIndicator color={colors.text2} />
      </View>
    );
  // The early return above has ruled out 'sending', the one status without an entry.
  const [name, color, ground] = MARKS[status];
  return (
    <View style={[styles.mark, { backgroundColor: colors[ground] }]}>
      <Icon name={name} size={32} color={color} />
    </View>
  );
}

interface ReturnButtonProps {
  text: string;
  /**
   * Either this or loading removes the test ID, so a test that finds the button by it knows that
   * it can be pressed.
   */
  disabled: boolean;
  loading: boolean;
  onPress: () => void;
}

export const ReturnButton = ({ text, disabled, loading, onPress }: ReturnButtonProps) => (
  <ContainedButton
    testId={disabled || loading ? undefined : 'tx_send_done_btn'}
    height={height.button}
    text={text}
    disabled={disabled}
    loading={loading}
    onClicked={onPress}
  />
);

/**
 * Holds what is the same for every status. The circle's colour depends on the status, so Mark adds
 * it inline.
 */
const useStyles = makeStyles(({ colors }) => ({
  panel: {
    // The buttons must stay visible on small phones.
    flexShrink: 1,
    maxHeight: 716,
    paddingHorizontal: edge.card,
    paddingBottom: space.m,
    gap: space.m,
    borderTopLeftRadius: corner.sheet,
    borderTopRightRadius: corner.sheet,
    backgroundColor: colors.surface,
  },
  content: { paddingTop: space.xl, gap: space.m },
  mark: {
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    width: 64,
    height: 64,
    borderRadius: corner.round,
  },
  texts: { alignItems: 'center', gap: space.xxs, paddingHorizontal: space.xs },
  amount: { ...face.bold, fontSize: 28, lineHeight: 36, textAlign: 'center' },
  centred: { textAlign: 'center' },
}));
