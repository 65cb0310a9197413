import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import type { IconName } from '@/ui/icon/icons.table';
import { Row } from '@/ui/list/Row';
import { corner, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';

interface Props {
  title: string;
  /** The card's ID, or the purpose of the slot. */
  text: string;
  isDone: boolean;
  /** The button's icon, shown until the slot has a card. */
  icon: IconName;
  disabled?: boolean;
  testID: string;
  onPress: () => void;
}

/** The slot for one card of a set. Pressing it starts scanning a card. */
export function CardSlot({ title, text, isDone, icon, disabled = false, testID, onPress }: Props) {
  const { t } = useTranslation();
  const styles = useStyles();
  return (
    <Row
      icon={<Icon name="credit-card" color={isDone ? 'text1' : 'text3'} />}
      title={title}
      detail={text}
      end={
        isDone ? (
          <Icon name="circle-check" color="success" label={t('cmm_done')} />
        ) : (
          <Icon name={icon} color="highlight" />
        )
      }
      disabled={disabled}
      isFaded={disabled && !isDone}
      inset={space.m}
      style={styles.slot}
      testID={testID}
      onPress={onPress}
    />
  );
}

const useStyles = makeStyles(({ colors }) => ({
  slot: { paddingVertical: space.m, borderRadius: corner.card, backgroundColor: colors.surface },
}));
