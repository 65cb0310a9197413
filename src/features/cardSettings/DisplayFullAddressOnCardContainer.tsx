/*
 * Offers the card's full address display as a switch. CardSwitchPage connects the card and calls
 * the change function, and the switch follows the stored record.
 */
import { keep } from 'card/note';
import { getCardServiceByCardId } from 'card/registry';
import { useCardById } from '@/database/cards/cardHooks';
import { getCardRepository } from '@/database/cards/cardRepository';
import { useCardIdV2 } from '@/state/currentCard';
import { ObjectUtils } from '@/utils/objects';
import { CardSwitchPage } from './CardSwitchPage';

const NAME = 'DisplayFullAddressOnCardContainer';

export function DisplayFullAddressOnCardContainer() {
  const cardId = ObjectUtils.checkNotNil(useCardIdV2(), `${NAME}.cardId not found`);
  // A record without this value counts as off.
  const { showDetail = false } = ObjectUtils.checkNotNil(
    useCardById(cardId),
    `${NAME}.requiredCardInfo >>> cardInfo not found`,
  );
  return (
    <CardSwitchPage
      titleKey="tv_setting_show_full_address_str"
      labelKey="tv_setting_enable_full_address_str"
      noteKey="set_btn_des_fullAddress"
      caller={NAME}
      value={showDetail}
      change={async isShown => {
        // The card changes first. If it rejects, the record is not updated and the switch stays
        // where it was, so it doesn't show a setting that the card never took.
        await getCardServiceByCardId(cardId).toggleDisplayAddress(isShown);
        keep(() => getCardRepository().updateShowDetail(cardId, isShown));
        console.log(`${NAME}.onChangeDisplayStatus >>> set cardInfo showFullAddress = ${isShown}`);
      }}
    />
  );
}
