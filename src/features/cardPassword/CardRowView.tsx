/*
 * Draws the row of one card. The title is looked up by the row's name, and the remaining props go
 * to CardSlot unchanged. The Record type makes the compiler demand a title when a row is added.
 */
import { CardSlot } from '@/features/roSetup/activation/CardSlot';
import type { TextKey } from '@/ui/i18n/translations';
import { useTranslation } from '@/ui/i18n/useTranslation';
import type { ChangeRoPwdCardRow } from './cardCheck';

const titles: Record<ChangeRoPwdCardRow, TextKey> = {
  Main: 'enableCard_primary',
  Backup1: 'enableCard_backup1',
  Backup2: 'enableCard_backup2',
};

interface Props {
  row: ChangeRoPwdCardRow;
  /** An instruction, or the card's ID. */
  text: string;
  isDone: boolean;
  disabled?: boolean;
  onPress: () => void;
}

export function CardRowView({ row, ...slot }: Props) {
  const { t } = useTranslation();
  return <CardSlot testID={`change_ro_pwd_${row}`} title={t(titles[row])} icon="nfc" {...slot} />;
}
