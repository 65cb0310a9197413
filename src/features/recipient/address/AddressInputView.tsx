import { useRef } from 'react';
import { StyleSheet, TextInput, useWindowDimensions, View } from 'react-native';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import type { IconName } from '@/ui/icon/icons.table';
import { ErrorMessageText } from '@/ui/input/ErrorMessageText';
import { FieldTitle } from '@/ui/input/FieldTitle';
import { toAddressLines } from '@/ui/names/addressGroups';
import { WholeAddress } from '@/ui/names/WholeAddress';
import { useAnnounced } from '@/ui/status/useAnnounced';
import { WarningCard } from '@/ui/status/WarningCard';
import { SetupInputTestIds } from '@/ui/testIds.table';
import { naturalAlign } from '@/ui/text/naturalAlign';
import { Text } from '@/ui/text/Text';
import { countLines } from '@/ui/text/textWidth';
import { noOutline } from '@/ui/theme/noOutline';
import { corner, edge, face, height, space } from '@/ui/theme/scale';
import { makeStyles, useTheme } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';

export interface AddressInputProps {
  title?: string;
  address: string;
  /** The name of the contact with this address. */
  label: string;
  placeholder: string;
  isInputInvalid: boolean;
  errorText: string;
  /** Why money may be lost at this address. */
  doubts?: readonly string[];
  onChangeText: (address: string) => void;
  onPaste: () => void;
  onClear: () => void;
  /** Without it, there is no scan button. */
  onPressScanQRCode?: () => void;
  onPressAddressBook?: () => void;
  onPressAddNewContact?: () => void;
  hasAddressBook: boolean;
  shouldShowAddContactButton: boolean;
  shouldShowTitleLayout: boolean;
  isAddressInputFocused: boolean;
  setIsAddressInputFocused: (isFocused: boolean) => void;
  uiBorderType?: 'borderless' | 'bordered';
  testID?: string;
}

const FONT_SIZE = 15;
const LINE_HEIGHT = 22;
/** Most addresses need two lines. They are reserved, so that nothing below moves when one is entered. */
const LINES = 2;
const CLEAR_SIZE = 20;
/** The horizontal margins and padding, and the width of the clear button. */
const BESIDE_ADDRESS = 2 * (edge.card + space.m) + space.m + CLEAR_SIZE;

/**
 * The field for an address. A valid one is shown in full, so that users can compare it: in groups, like everywhere, as long as
 * nobody types. There is room for both forms, so that nothing below moves.
 */
export function AddressInputView(props: AddressInputProps) {
  const {
    title,
    address,
    label,
    isInputInvalid,
    isAddressInputFocused,
    doubts = [],
    uiBorderType = 'borderless',
  } = props;
  const { t } = useTranslation();
  const { colors } = useTheme();
  const styles = useStyles();
  const input = useRef<TextInput>(null);
  const room = useWindowDimensions().width - BESIDE_ADDRESS;
  const lines = Math.max(LINES, countLines(address, FONT_SIZE, room), toAddressLines(address).length);
  const isGrouped = !!address && !isAddressInputFocused && !isInputInvalid;
  const idleBorder = uiBorderType === 'borderless' ? colors.transparent : colors.stroke;
  const divider = { backgroundColor: uiBorderType === 'borderless' ? colors.divider : colors.divider2 };
  const borderColor = isInputInvalid ? colors.error : isAddressInputFocused ? colors.highlight : idleBorder;
  return (
    <View style={styles.field}>
      {props.shouldShowTitleLayout && (
        <FieldTitle title={title} isNamedByField>
          {props.shouldShowAddContactButton && (
            <Touchable style={styles.action} hitSlop={13} onPress={props.onPressAddNewContact}>
              <Icon name="plus" size={16} color="highlight" />
              <Text variant="supportStrong" color="highlight">
                {t('send_btn_addContact')}
              </Text>
            </Touchable>
          )}
        </FieldTitle>
      )}
      <View style={[styles.box, { borderColor }]}>
        {!!label && (
          <Text variant="bodyStrong" numberOfLines={2} style={styles.label}>
            {label}
          </Text>
        )}
        <View style={styles.inputRow}>
          <View style={styles.fill}>
            <TextInput
              ref={input}
              value={address}
              onChangeText={props.onChangeText}
              onFocus={() => props.setIsAddressInputFocused(true)}
              onBlur={() => props.setIsAddressInputFocused(false)}
              // The first press only opens the field. In its last place, the cursor would seem to stand where the press was.
              selection={isGrouped ? { start: address.length, end: address.length } : undefined}
              placeholder={props.placeholder}
              placeholderTextColor={colors.text4}
              selectionColor={colors.highlight}
              allowFontScaling={false}
              autoCapitalize="none"
              autoCorrect={false}
              spellCheck={false}
              multiline
              submitBehavior="blurAndSubmit"
              numberOfLines={lines}
              returnKeyType="done"
              aria-label={title ?? props.placeholder}
              aria-invalid={isInputInvalid}
              testID={props.testID ?? SetupInputTestIds.address_text_input}
              style={[
                styles.input,
                naturalAlign(),
                // On phones, `numberOfLines` only limits the height.
                { minHeight: lines * LINE_HEIGHT + 2 * space.s },
                isGrouped && { color: colors.transparent },
              ]}
            />
            {isGrouped && (
              // Below each letter of the groups lies another one of the field. A press would let people correct that one.
              <Touchable
                aria-hidden
                tabIndex={-1}
                pressedOpacity={1}
                style={styles.groups}
                onPress={() => input.current?.focus()}
              >
                <WholeAddress text={address.trim()} variant="body" beside={BESIDE_ADDRESS} />
              </Touchable>
            )}
          </View>
          {!!address && (
            <Touchable aria-label={t('cmm_clear')} hitSlop={12} style={styles.clear} onPress={props.onClear}>
              <Icon name="x" size={12} color="text2" />
            </Touchable>
          )}
        </View>
        <View style={[styles.line, divider]} />
        <View style={styles.actions}>
          <Action icon="copy" text={t('cmm_pasteText')} onPress={props.onPaste} />
          {props.onPressScanQRCode && (
            <>
              <View style={[styles.divider, divider]} />
              <Action icon="scan-line" text={t('send_btn_scan')} onPress={props.onPressScanQRCode} />
            </>
          )}
          {props.hasAddressBook && (
            <>
              <View style={[styles.divider, divider]} />
              <Action icon="book-user" text={t('send_btn_contacts')} onPress={props.onPressAddressBook} />
            </>
          )}
        </View>
      </View>
      <ErrorMessageText message={isInputInvalid ? props.errorText : doubts.length ? undefined : ''} />
      {doubts.map(text => (
        <Doubt key={text} text={text} />
      ))}
    </View>
  );
}

function Doubt({ text }: { text: string }) {
  const styles = useStyles();
  // It comes while the user does something else.
  useAnnounced(text);
  return (
    <View role="alert" style={styles.doubt}>
      <WarningCard text={text} />
    </View>
  );
}

function Action({ icon, text, onPress }: { icon: IconName; text: string; onPress?: () => void }) {
  const styles = useStyles();
  return (
    <Touchable style={[styles.action, styles.wide]} onPress={onPress}>
      <Icon name={icon} size={16} color="highlight" />
      <Text variant="supportStrong" color="highlight" numberOfLines={1} style={styles.actionText}>
        {text}
      </Text>
    </Touchable>
  );
}

const useStyles = makeStyles(({ colors }) => ({
  field: { gap: space.xs },
  doubt: { marginBottom: space.xs },
  box: { borderWidth: 1, borderRadius: corner.input, backgroundColor: colors.surface },
  label: { paddingHorizontal: space.m, paddingTop: space.s, marginBottom: -space.xs },
  inputRow: { flexDirection: 'row', alignItems: 'center', paddingEnd: space.m },
  fill: { flex: 1, minWidth: 0 },
  groups: { ...StyleSheet.absoluteFill, paddingHorizontal: space.m, paddingVertical: space.s },
  input: {
    ...face.regular,
    paddingHorizontal: space.m,
    paddingVertical: space.s,
    fontSize: FONT_SIZE,
    lineHeight: LINE_HEIGHT,
    // Android would centre it in the room for the other form.
    textAlignVertical: 'top',
    color: colors.text1,
    // The frame shows where the focus is.
    ...noOutline,
  },
  clear: {
    width: CLEAR_SIZE,
    height: CLEAR_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: colors.surface3,
  },
  line: { height: 1 },
  actions: { flexDirection: 'row', alignItems: 'center' },
  divider: { width: 1, height: space.m },
  action: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: space.xxs },
  // As wide as its text, so that none is cut while another has room to spare.
  wide: { flexGrow: 1, flexShrink: 1, minWidth: 0, height: height.touch, paddingHorizontal: space.xs },
  actionText: { flexShrink: 1 },
}));
