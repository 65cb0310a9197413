/*
 * Lets the user choose a slippage in percent, by preset or by typing, and hands it over only on
 * OK. The container lives as long as its parent keeps it and remembers which preset was confirmed;
 * the view inside holds the draft, a text and a selected preset, and loses it on closing. The
 * value itself belongs to the parent, where an empty text means the provider's default. Value and
 * preset are handed over together, so that the right button is pressed at the next opening.
 */
import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { MOST_SLIPPAGE } from '@/services/swap/quotes';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { ErrorMessageText } from '@/ui/input/ErrorMessageText';
import { Sheet } from '@/ui/modal/Sheet';
import { LocalizableAmountInput } from '@/ui/numbers/LocalizableAmountInput';
import { toPercentText } from '@/ui/numbers/percentText';
import { naturalAlign } from '@/ui/text/naturalAlign';
import { Text } from '@/ui/text/Text';
import { noOutline } from '@/ui/theme/noOutline';
import { corner, edge, face, height, space } from '@/ui/theme/scale';
import { makeStyles, useTheme } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';

const LEAST = 0.1;

/**
 * Both ends are allowed. A missing or empty text parses to NaN, for which both comparisons are
 * false, so it is invalid. `parseFloat` reads only the leading number.
 */
export function checkIsValidSlippage(text?: string): boolean {
  const value = Number.parseFloat(text ?? '');
  return value >= LEAST && value <= MOST_SLIPPAGE;
}

interface Props {
  visible: boolean;
  onClose: () => void;
  /** The user's earlier choice. Empty if there is none. */
  editingSlippage: string;
  /**
   * Gets an empty text for the provider's default, otherwise the plain number: a typed 0.50
   * arrives as 0.5.
   */
  setEditingSlippage: (slippage: string) => void;
  /** The slippage of the selected offer, and its provider's default. */
  slippage?: string;
  /**
   * Shown in the field when the default preset is pressed, but not handed over.
   */
  defaultSlippage?: string;
}

/** The empty one is the provider's default. */
const PRESETS = ['', '0.5', '1'] as const;
type Preset = (typeof PRESETS)[number];

/** Sets how much the price may change before the swap is carried out. */
export function SlippageSettingContainer({ visible, onClose, ...setting }: Props) {
  const { t } = useTranslation();
  // Two presets can have the same value, so the pressed one must be stored.
  const [preset, setPreset] = useState<Preset | undefined>('');
  const title = t('ex_title_slippageSetting');
  return (
    <Sheet visible={visible} title={title} onClose={onClose}>
      <SlippageSettingView
        {...setting}
        // What was set for other coins may not count for these.
        preset={setting.editingSlippage ? preset : ''}
        setPreset={setPreset}
        onClose={onClose}
      />
    </Sheet>
  );
}

interface ViewProps extends Omit<Props, 'visible'> {
  /** The preset that was confirmed last. Undefined after a custom value. */
  preset?: Preset;
  /**
   * Called on OK only, so that closing the sheet otherwise keeps the earlier preset.
   */
  setPreset: (preset?: Preset) => void;
}

/** Mounted each time the sheet opens, so that its state is reset. */
function SlippageSettingView(props: ViewProps) {
  const { editingSlippage, setEditingSlippage, slippage = '', defaultSlippage = '', onClose } = props;
  const { t } = useTranslation();
  const { colors } = useTheme();
  const styles = useStyles();
  // A draft, filled once on mounting: the user's own choice comes first, then the slippage of the
  // offer. Later changes of these props don't overwrite what is being typed.
  const [text, setText] = useState(editingSlippage || slippage);
  // Undefined as soon as the field gets the focus, even if nothing is typed. With a default of
  // 0.5, focusing the field and pressing OK therefore stores 0.5 as a custom value, while OK with
  // the default still pressed stores an empty text.
  const [selected, setSelected] = useState(props.preset);
  // Decides the colour of the frame, the error message and whether OK can be pressed, so no value
  // out of range gets past the button.
  const isValid = checkIsValidSlippage(text);
  return (
    <>
      <ScrollView
        style={styles.scroll}
        contentContainerStyle={styles.content}
        keyboardShouldPersistTaps="handled"
      >
        <View style={[styles.field, { borderColor: isValid ? colors.surface3 : colors.error }]}>
          <LocalizableAmountInput
            value={text}
            onChangeText={setText}
            onFocus={() => setSelected(undefined)}
            inputMode="decimal"
            returnKeyType="done"
            maxLength={6}
            selectionColor={colors.highlight}
            aria-label={t('ex_title_slippageSetting')}
            aria-invalid={!isValid}
            testID="swap_slippage_input"
            style={[styles.input, naturalAlign()]}
          />
          <Text variant="heading" color="text3">
            %
          </Text>
        </View>
        <ErrorMessageText message={isValid ? '' : t('ex_error_slippage')} />
        <View style={styles.presets}>
          {PRESETS.map(preset => (
            <Touchable
              key={preset}
              aria-pressed={preset === selected}
              style={[styles.preset, preset === selected && { borderColor: colors.highlight }]}
              onPress={() => {
                // The default preset is an empty text and thus falsy, so the field shows the
                // provider's value instead. With a default of 0.5, it reads the same as after
                // pressing 0.5%; only `selected` tells them apart.
                setText(preset || defaultSlippage);
                setSelected(preset);
              }}
            >
              <Text variant="supportStrong" color="highlight" numeric>
                {preset ? toPercentText(preset) : t('ex_btn_slippageDefault')}
              </Text>
            </Touchable>
          ))}
        </View>
        <Text variant="supportStrong" color="text2">
          {t('ex_title_slippagefaq')}
        </Text>
        <Text variant="support" color="text3">
          {t('ex_des_slippagefaq')}
        </Text>
      </ScrollView>
      <View style={styles.foot}>
        <ContainedButton
          textKey="ct_alert_btn_title_ok"
          testId="swap_slippage_ok"
          disabled={!isValid}
          onClicked={() => {
            // Each provider has a default of its own.
            setEditingSlippage(selected === '' ? '' : String(Number.parseFloat(text)));
            // Kept in the container, since this view and its state go when the sheet closes.
            props.setPreset(selected);
            onClose();
          }}
        />
      </View>
    </>
  );
}

/**
 * The field and the presets have a border at all times, in the colour of their background, so that
 * marking one only changes a colour and moves nothing. The scrolled part is as high as its content
 * but may shrink, which keeps OK in view below it when room is short.
 */
const useStyles = makeStyles(({ colors }) => ({
  scroll: { flexGrow: 0, flexShrink: 1 },
  content: { gap: space.xs, paddingHorizontal: edge.card, paddingTop: space.xs },
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    height: height.input,
    paddingHorizontal: space.m,
    borderWidth: 1,
    borderRadius: corner.input,
    backgroundColor: colors.surface3,
  },
  input: {
    ...face.semibold,
    flex: 1,
    minWidth: 0,
    alignSelf: 'stretch',
    fontSize: 17,
    color: colors.text1,
    // The frame already shows the focus.
    ...noOutline,
  },
  presets: { flexDirection: 'row', gap: space.xs, paddingBottom: space.s },
  preset: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    height: height.touch,
    borderWidth: 1,
    borderColor: colors.surface3,
    borderRadius: corner.input,
    backgroundColor: colors.surface3,
  },
  foot: { paddingHorizontal: edge.card, paddingVertical: space.m },
}));
