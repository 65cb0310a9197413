/*
 * Connects the network sheet to its parent: it keeps the FAQ's visibility and finishes a
 * successful save. Whether `customEvm` is given decides between editing and adding, for the title,
 * the toast and the form alike. Whether the sheet is open is up to the parent.
 */
import { useState } from 'react';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { useShowToast } from '@/ui/toast/useShowToast';
import { AddCustomEvmModal } from './AddCustomEvmModal';
import type { AddCustomEvmViewProps } from './AddCustomEvmView';

interface Props extends AddCustomEvmViewProps {
  isVisible: boolean;
  setVisible: (visible: boolean) => void;
}

/** Adds a custom network, or edits the given one. */
export function AddCustomEvmModalContainer({ isVisible, setVisible, customEvm, onSaved }: Props) {
  const { t } = useTranslation();
  const showToast = useShowToast();
  const [isFaqVisible, setIsFaqVisible] = useState(false);
  return (
    <AddCustomEvmModal
      isVisible={isVisible}
      hideModal={() => setVisible(false)}
      isFaqModalVisibe={isFaqVisible}
      setIsFqaModalVisible={setIsFaqVisible}
      isEditMode={!!customEvm}
      customEvm={customEvm}
      onSaved={coinType => {
        // Reached only once the network is stored. The parent is told last.
        setVisible(false);
        showToast(t(customEvm ? 'editNetwork_toast_saved' : 'cmm_add_success'));
        onSaved(coinType);
      }}
    />
  );
}
