/*
 * Shows the phrase lengths as a row of radio tiles with one button below. The selection lives in
 * the parent, and the tile that equals it is highlighted. Secure recovery uses an existing phrase,
 * so the button then says next instead of generate and the description is left out.
 */
import { View } from 'react-native';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { SetupPage } from '@/ui/setupPage/SetupPage';
import { Text } from '@/ui/text/Text';
import { corner, face, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';
import { TitleSection } from '../TitleSection';

/**
 * Numbers of words, kept as strings so that a value serves directly as React key and tile text.
 * Object.values lists them in the order declared here, which is the order of the tiles. A numeric
 * enum would add its member names to that list and so produce extra tiles.
 */
export enum MnemonicLength {
  L12 = '12',
  L18 = '18',
  L24 = '24',
}

interface Props {
  selectedLength: MnemonicLength | undefined;
  onSelectLength: (length: MnemonicLength) => void;
  onPressConfirm: () => void;
  onPressBack: () => void;
  /** An existing recovery phrase that is entered on the card itself. */
  isSecureRecovery: boolean;
}

export function SetupUvoSelectMnemonicLengthView(props: Props) {
  const { t } = useTranslation();
  const styles = useStyles();
  return (
    <SetupPage
      goBack={props.onPressBack}
      buttonTextKey={props.isSecureRecovery ? 'btn_next' : 'btn_generate'}
      isButtonDisabled={!props.selectedLength}
      onButtonClicked={props.onPressConfirm}
    >
      <TitleSection
        title={t('tv_create_wallet_select_seed_length1_str')}
        desc={props.isSecureRecovery ? undefined : t('tv_create_wallet_select_seed_message_str')}
      />
      <View style={styles.row}>
        {Object.values(MnemonicLength).map(length => {
          const isSelected = length === props.selectedLength;
          // The tile shows a bare number, so the label gives screen readers a full text built from
          // the same count.
          return (
            <Touchable
              key={length}
              role="radio"
              aria-checked={isSelected}
              aria-label={t('setupCard_words', { count: length })}
              style={[styles.tile, isSelected && styles.selected]}
              onPress={() => props.onSelectLength(length)}
            >
              <Text numeric style={styles.number}>
                {length}
              </Text>
            </Touchable>
          );
        })}
      </View>
    </SetupPage>
  );
}

/**
 * The tiles share the width equally through `flex: 1`. The border is equally wide in both states,
 * so selecting a tile only recolours it.
 */
const useStyles = makeStyles(({ colors }) => ({
  row: { flexDirection: 'row', gap: space.s },
  tile: {
    flex: 1,
    height: 91,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: corner.input,
    borderWidth: 1,
    borderColor: colors.divider2,
    backgroundColor: colors.surface,
  },
  selected: { borderColor: colors.highlight, backgroundColor: colors.labelHighlight },
  number: { ...face.medium, fontSize: 20, lineHeight: 28 },
}));
