/*
 * Shows the card's lock as its opposite, a switch that is on while new phones may pair.
 * CardSwitchPage handles the connection and calls the change function while the card is connected.
 */
import { keep } from 'card/note';
import { getCardServiceByCardId } from 'card/registry';
import { useCardById } from '@/database/cards/cardHooks';
import { getCardRepository } from '@/database/cards/cardRepository';
import { useCardIdV2 } from '@/state/currentCard';
import { ObjectUtils } from '@/utils/objects';
import { CardSwitchPage } from './CardSwitchPage';
import { FOR_OTHER_PHONES } from './useReadCard';

const NAME = 'AllowNewDevicesPairingContainer';

export function AllowNewDevicesPairingContainer() {
  const cardId = ObjectUtils.checkNotNil(useCardIdV2(), `${NAME}.cardId not found`);
  // A record without a lock value counts as unlocked, so the switch shows on.
  const { locked = false } = ObjectUtils.checkNotNil(
    useCardById(cardId),
    `${NAME}.requiredCardInfo >>> cardInfo not found`,
  );
  return (
    <CardSwitchPage
      titleKey="tv_setting_allow_new_pairing_str"
      labelKey="set_btn_title_allowNewPairing"
      noteKey="set_btn_des_allowNewPairing"
      options={FOR_OTHER_PHONES}
      caller={NAME}
      value={!locked}
      change={async isAllowed => {
        // Switching on passes true, so the card and the stored record both get locked = false. The
        // card goes first: if it rejects, the record keeps its old value and so does the switch.
        await getCardServiceByCardId(cardId).switchLockStatus(!isAllowed);
        keep(() => getCardRepository().updateLocked(cardId, !isAllowed));
        console.log(`${NAME}.onChangeAllowStatus >>> set card to new freeze status= ${!isAllowed}`);
      }}
    />
  );
}
