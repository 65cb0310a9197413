/*
 * Draws a validator as a list row, with its icon, brand name and annual return. The same row
 * serves as a plain button, as a radio option or as a field that opens a list, depending on which
 * optional props are set. The icon is a component of its own that needs only a few of the
 * validator's fields, and it falls back to a letter.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import { getProviderBrandName } from '@/services/staking/providers';
import type { StakingValidator } from '@/state/stakingInfo';
import { firstLetterOf, LetterDisc } from '@/ui/coinIcon/LetterDisc';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { CachedImage } from '@/ui/image/CachedImage';
import { Row } from '@/ui/list/Row';
import { toShownApy } from '@/ui/numbers/shownApy';
import { RadioMark } from '@/ui/radioButton/RadioButton';
import { useTheme } from '@/ui/theme/useTheme';

type Named = Pick<StakingValidator, 'name' | 'protocol' | 'iconUrl'>;

export function ValidatorIcon({ validator, size = 36 }: { validator: Named; size?: number }) {
  const { colors } = useTheme();
  // Used in two places: alone if there is no icon URL, and as the default component of the image.
  // Its sizes follow `size`: at 36, the letter is 16.2 high.
  const letter = (
    <LetterDisc
      text={firstLetterOf(getProviderBrandName(validator))}
      size={size}
      fontSize={size * 0.45}
      color={colors.surface3}
      ink={colors.text2}
    />
  );
  // An empty URL counts as none, so the image never gets an empty source.
  if (!validator.iconUrl) return letter;
  return (
    <CachedImage
      source={{ uri: validator.iconUrl }}
      style={{ width: size, height: size, borderRadius: size / 2 }}
      defaultImageComponent={letter}
    />
  );
}

interface Props {
  validator: StakingValidator;
  /** Adds a radio button that shows whether this one is selected. */
  isSelected?: boolean;
  /** Makes it look like a field that opens a list of others. */
  isField?: boolean;
  onPress: () => void;
  /** The space at both sides. */
  inset?: number;
  style?: StyleProp<ViewStyle>;
}

/** A validator with its annual return. */
export function ValidatorItem({ validator, isSelected, isField, onPress, inset = 0, style }: Props) {
  const { t } = useTranslation();
  // Goes into both detail texts. The one with days is used only if `lockedDays` is set and not 0.
  const apy = toShownApy(validator.estAPY);
  // `isSelected` has three states: undefined gives a button without a mark, while false gives a
  // radio button that isn't checked. `isField` takes precedence for the end icon and the test ID,
  // but the role depends on `isSelected` alone, so a field should leave that undefined.
  return (
    <Row
      icon={<ValidatorIcon validator={validator} />}
      title={getProviderBrandName(validator)}
      detail={
        validator.lockedDays
          ? t('staking_validator_days', { apy, days: validator.lockedDays })
          : t('staking_validator_facts', { apy })
      }
      end={
        isField ? (
          <Icon name="chevron-down" size={20} color="text3" />
        ) : (
          isSelected !== undefined && <RadioMark isSelected={isSelected} />
        )
      }
      testID={
        isField ? 'staking_select_vendor_btn' : `staking_vender_item_${getProviderBrandName(validator)}`
      }
      role={isSelected === undefined ? 'button' : 'radio'}
      aria-checked={isSelected}
      inset={inset}
      style={style}
      onPress={onPress}
    />
  );
}
