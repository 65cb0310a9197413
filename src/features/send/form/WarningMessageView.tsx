/*
 * Passes its props on to the card and fills in the text only if it is missing, so an empty string
 * still replaces the default.
 */
import type { ComponentProps } from 'react';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { WarningCard } from '@/ui/status/WarningCard';

type Props = Partial<ComponentProps<typeof WarningCard>>;

/** By default, the text about inscriptions. */
export function WarningMessageView({ text, ...rest }: Props) {
  const { t } = useTranslation();
  return <WarningCard {...rest} text={text ?? t('send_btc_inscriptionWarning')} />;
}
