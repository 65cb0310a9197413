/*
 * Reads the list of paired phones from the card, shows it and lets the user remove a phone by
 * swiping or tapping its row. The hook holds the list and talks to the card service, but doesn't
 * connect by itself. The page therefore wraps its calls in executeRef, which the connection
 * container at the bottom also receives. A removal is confirmed first, then checked against a
 * fresh list, and the list is read once more afterwards.
 */
import { CardConnectionContainer, useExecuteCardCommandsRef } from 'card/connection/CardConnectionContainer';
import { getCardServiceByCardId } from 'card/registry';
import type { PairedDevice } from 'card/services/cardService';
import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SwipeItem } from '@/features/manageCoins/SwipeItem';
import { requireCurrentCardId, useCardIdV2 } from '@/state/currentCard';
import { getStore } from '@/state/store';
import { useAsk } from '@/ui/alert/useAsk';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import type { IconName } from '@/ui/icon/icons.table';
import { ListPage } from '@/ui/list/ListPage';
import { Row } from '@/ui/list/Row';
import { Text } from '@/ui/text/Text';
import { edge, space } from '@/ui/theme/scale';
import { useTask } from '@/utils/hooks/useTask';
import { FOR_OTHER_PHONES } from './useReadCard';

/**
 * Looks up the current card on each call. As it reads the store directly, the callbacks below need
 * no card id among their dependencies.
 */
const requireCard = () =>
  getCardServiceByCardId(requireCurrentCardId(getStore().getState(), 'useManageDevicesUseCase'));

/** The phones that are paired with the current card, read from the card. It must be connected. */
export function useManageDevicesUseCase(initialValue: PairedDevice[]) {
  // The initial value only counts on the first render. Later changes come from reading the card.
  const [pairedDevices, setPairedDevices] = useState(initialValue);
  // Returns the list as well as storing it, because a caller that awaits this still sees the old
  // state in its own closure.
  const getPairedDevicesAsync = useCallback(async () => {
    const devices = await requireCard().getPairedApps();
    setPairedDevices(devices);
    return devices;
  }, []);
  const removePairedDeviceAsync = useCallback(
    async (appId: string) => {
      // The list on the page may be outdated, so the decision uses what the card reports now. This
      // read also updates the page when there is nothing left to remove.
      const devices = await getPairedDevicesAsync();
      // Removed already, if the reply was lost. The card would refuse to do it again.
      if (!devices.some(device => device.appId === appId)) return;
      await requireCard().removePairedDevice(appId);
      // The new list comes from the card and is not worked out here. If this read fails, the
      // removed phone stays listed until the next successful read. Trying to remove it again then
      // refreshes the list and returns early.
      await getPairedDevicesAsync();
    },
    [getPairedDevicesAsync],
  );
  return { pairedDevices, getPairedDevicesAsync, removePairedDeviceAsync };
}

/** Lists the phones that are paired with the card, and removes them. */
export function DeviceManagement() {
  const { t } = useTranslation();
  const cardId = useCardIdV2() ?? '';
  const executeRef = useExecuteCardCommandsRef();
  // Each card of a set has its own paired phones.
  const thisCard = { ...FOR_OTHER_PHONES, nfcCardId: cardId };
  const { pairedDevices, getPairedDevicesAsync, removePairedDeviceAsync } = useManageDevicesUseCase([]);
  // One id for the whole list, so opening a row closes the one that was open before.
  const [swipedItemId, setSwipedItemId] = useState<string>();
  const { ask, question } = useAsk();
  const {
    data: isRead,
    loading,
    error,
    fetch,
  } = useTask(async () => {
    // As in `useReadCard`.
    await executeRef.current(getPairedDevicesAsync, { ...thisCard, copiesFor: [] });
    // Only marks that the read has succeeded, since the devices are in the hook's state. A removal
    // can so update the list without running this task again, and an empty list differs from one
    // that was never read.
    return true;
  });

  // Answering no leaves the row open. After a yes, the row closes before the card is contacted,
  // and a failure is only logged.
  const remove = async ({ appId, deviceName }: PairedDevice) => {
    const message = t('dialog_deviceManagement_removeDevice_content', { phone: deviceName });
    if (!(await ask({ message, yes: t('btn_remove'), isDestructive: true }))) return;
    setSwipedItemId(undefined);
    await executeRef
      .current(() => removePairedDeviceAsync(appId), thisCard)
      .catch(failure => console.log('DeviceManagement >>> remove error: ', failure));
  };

  return (
    <>
      <ListPage
        titleKey="deviceManagement_title"
        task={{ data: isRead ? pairedDevices : undefined, loading, error, fetch }}
        empty={<View />}
        rowRenderer={({ item: device }) => (
          <DeviceRow
            device={device}
            isOpen={swipedItemId === device.appId}
            setIsOpen={isOpen => setSwipedItemId(isOpen ? device.appId : undefined)}
            onPressDelete={() => void remove(device)}
          />
        )}
      >
        <Text color="text2" style={styles.about}>
          {t('deviceManagement_des', { cardId })}
        </Text>
      </ListPage>
      {question}
      <CardConnectionContainer executeCardCommandsRef={executeRef} />
    </>
  );
}

/** By the platform that the phone reported when it was paired. */
const platforms: Record<string, { icon: IconName; name: string }> = {
  ios: { icon: 'apple', name: 'iPhone' },
  android: { icon: 'bot', name: 'Android' },
};

/**
 * The row doesn't keep its own open state: a swipe or tap asks the parent through setIsOpen, and
 * the result comes back as isOpen.
 */
interface RowProps {
  device: PairedDevice;
  isOpen: boolean;
  setIsOpen: (isOpen: boolean) => void;
  onPressDelete: () => void;
}

function DeviceRow({ device, isOpen, setIsOpen, onPressDelete }: RowProps) {
  const { t } = useTranslation();
  const { deviceName, isCurrent } = device;
  // Undefined if the phone reported no platform or one that isn't in the table. The row then gets
  // the general phone icon and no platform name.
  const platform = platforms[device.platform ?? ''];
  // Drops what is missing before joining, so no separator is left over. An Android phone that is
  // not the current one gives just "Android", and an unknown one gives an empty detail.
  const facts = [platform?.name, isCurrent && t('current_device')].filter(Boolean);
  return (
    <SwipeItem
      isOpen={isOpen}
      // The card refuses to remove the phone that sends the request.
      isEnabled={!isCurrent}
      setIsOpen={setIsOpen}
      deleteLabel={t('deviceManagement_btn_remove', { phone: deviceName })}
      onPressDelete={onPressDelete}
    >
      <Row
        icon={<Icon name={platform?.icon ?? 'smartphone'} />}
        title={deviceName}
        detail={facts.join(' · ')}
        onPress={isCurrent ? undefined : () => setIsOpen(!isOpen)}
      />
    </SwipeItem>
  );
}

const styles = StyleSheet.create({
  about: { paddingHorizontal: edge.text, paddingVertical: space.m },
});
