/*
 * Leads the user through the firmware updates of the cards it gets as route params, one card at a
 * time. Pressing a card's button opens the update page with this route's key, and a finished
 * update comes back as the param firmwareUpdateCompleted. The effect marks that card in local
 * state and forwards the param to the activation page. "Next" needs every card completed.
 */
import { CommonActions, useRoute } from '@react-navigation/native';
import { FirmwareUpdateRouteParamsService } from 'card/firmware/firmwareUpdateRouteParams';
import { useEffect, useState } from 'react';
import { useGoBack, useRootNavigation, useRouteParams } from '@/features/navigation/hooks';
import { useMountEffect } from '@/utils/hooks/lifecycle';
import { RouteName } from '@/utils/routeName.table';
import {
  createFirmwareUpdateListState,
  isAllFirmwareUpdateCompleted,
  markFirmwareUpdateCompleted,
  selectFirmwareUpdateCards,
} from './firmwareUpdateListState';
import { SetupRoFirmwareUpdateListView } from './SetupRoFirmwareUpdateListView';
import { FirmwareUpdateNoNetworkAlert, useRequireNetwork } from './useRequireNetwork';

/** The cards of a new set that need a firmware update first. The update page reports each updated card. */
export function SetupRoFirmwareUpdateList() {
  const navigation = useRootNavigation();
  const { key: listRouteKey } = useRoute();
  const { cards, activationRouteKey, firmwareUpdateCompleted } = useRouteParams(
    'SETUP_RO_FIRMWARE_UPDATE_LIST',
  );
  // Built on the first render only, so params that arrive later don't reset the statuses.
  const [state, setState] = useState(() => createFirmwareUpdateListState(cards.map(({ cardId }) => cardId)));
  const { requireNetwork, alertControllerRef } = useRequireNetwork();
  // An early warning whose result isn't used. The connection is checked again at each update, as
  // it may have changed since.
  useMountEffect(() => void requireNetwork());
  useEffect(() => {
    if (!firmwareUpdateCompleted) return;
    setState(known => markFirmwareUpdateCompleted(known, firmwareUpdateCompleted.cardId));
    // Otherwise it would ask for the same update again.
    navigation.dispatch({
      ...CommonActions.setParams({ firmwareUpdateCompleted }),
      source: activationRouteKey,
    });
  }, [firmwareUpdateCompleted, activationRouteKey, navigation]);

  const update = async (cardId: string) => {
    // An ID that isn't among the route's cards is ignored, before the network is even checked.
    const card = cards.find(outdated => outdated.cardId === cardId);
    if (!card || !(await requireNetwork())) return;
    const { fromSetupRoFirmwareUpdateList } = FirmwareUpdateRouteParamsService;
    navigation.navigate(RouteName.FIRMWARE_UPDATE, fromSetupRoFirmwareUpdateList(card, listRouteKey));
  };

  return (
    <>
      <SetupRoFirmwareUpdateListView
        cards={selectFirmwareUpdateCards(state)}
        isNextEnabled={isAllFirmwareUpdateCompleted(state)}
        onPressUpdate={cardId => void update(cardId)}
        onPressNext={() => navigation.navigate(RouteName.SETUP_RO_CREATE_PASSWORD)}
        onPressBack={useGoBack()}
      />
      <FirmwareUpdateNoNetworkAlert alertControllerRef={alertControllerRef} />
    </>
  );
}
