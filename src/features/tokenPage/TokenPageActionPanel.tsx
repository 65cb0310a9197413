/*
 * Lists the actions of a token page in a sheet. The same `actions` object decides which rows
 * appear and what a press does: an entry whose handler is missing is filtered out, and the key of
 * a pressed row leads back to its handler.
 */
import type { RefObject } from 'react';
import { ActionSheetContainer, type ActionSheetController } from '@/ui/actionSheet/ActionSheetContainer';
import type { TextKey } from '@/ui/i18n/translations';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { drawing } from '@/ui/icon/Icon';
import type { useTokenPageCTAActions } from './useTokenPageCTAActions';

type Actions = ReturnType<typeof useTokenPageCTAActions>;

/**
 * The rows appear in this order. `key` must name a handler in `Actions`, which the type enforces,
 * so renaming one in the hook fails to compile here. The icons are created once, outside the
 * component, so they keep their identity between renders.
 */
const ENTRIES: readonly { key: keyof Actions; titleKey: TextKey; Icon: ReturnType<typeof drawing> }[] = [
  { key: 'onPressSend', titleKey: 'wallet_btn_send', Icon: drawing('arrow-up-right') },
  { key: 'onPressReceive', titleKey: 'wallet_btn_receive', Icon: drawing('arrow-down-left') },
  { key: 'onPressExchange', titleKey: 'wallet_btn_swap', Icon: drawing('arrow-left-right') },
  { key: 'onPressBuy', titleKey: 'wallet_btn_buy', Icon: drawing('plus') },
  { key: 'onPressSign', titleKey: 'tokenPage_btn_signMessage', Icon: drawing('file-text') },
];

interface Props {
  actionSheetRef: RefObject<ActionSheetController | undefined>;
  actions: Actions;
}

/** All actions, including those that don't fit in the bar below. */
export function TokenPageActionPanel({ actionSheetRef, actions }: Props) {
  const { t } = useTranslation();
  return (
    <ActionSheetContainer
      title={t('tokenPage_btn_more')}
      actionSheetRef={actionSheetRef}
      actions={ENTRIES.filter(({ key }) => actions[key]).map(({ key, titleKey, Icon }) => ({
        key,
        Icon,
        iconSize: 24,
        title: t(titleKey),
      }))}
      clickAction={key => actions[key as keyof Actions]?.()}
    />
  );
}
