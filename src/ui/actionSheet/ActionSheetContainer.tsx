import { type RefObject, useLayoutEffect, useState } from 'react';
import { useVoidableRef } from '@/utils/hooks/useVoidableRef';
import type { ActionSheetItem } from './ActionItem';
import { ActionSheet } from './ActionSheet';
import { actionAfterModalBackOverlayFix } from './actionAfterModalBackOverlayFix';

export interface ActionSheetController {
  show: () => void;
  dismiss: () => void;
}

export const useActionSheetControllerRef = () => useVoidableRef<ActionSheetController>();

interface Props {
  title: string;
  actions: readonly ActionSheetItem[];
  actionSheetRef?: RefObject<ActionSheetController | undefined>;
  /** Called with the key of the selected item while the sheet is closing. */
  clickAction: (key: string) => void;
}

/** An action sheet that the parent opens through a ref. */
export function ActionSheetContainer({ title, actions, actionSheetRef, clickAction }: Props) {
  const [visible, setVisible] = useState(false);
  const dismiss = () => setVisible(false);

  useLayoutEffect(() => {
    if (!actionSheetRef || actionSheetRef.current) return;
    actionSheetRef.current = { show: () => setVisible(true), dismiss: () => setVisible(false) };
    // Otherwise a remounted sheet would find the ref already in use.
    return () => {
      actionSheetRef.current = undefined;
    };
  }, [actionSheetRef]);

  return (
    <ActionSheet
      title={title}
      isModalVisible={visible}
      actions={actions}
      dismiss={dismiss}
      onActionClicked={key => {
        dismiss();
        actionAfterModalBackOverlayFix(() => clickAction(key));
      }}
    />
  );
}
