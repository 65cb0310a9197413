/*
 * Provides the Spanish texts for buying coins with ordinary currency, from picking a coin and an
 * amount, through comparing offers, to continuing on the vendor's own page.
 */
import type { purchase as english } from '../en/purchase';

/**
 * A list without offers has distinct explanations: no amount typed yet, loading failed, nobody
 * accepts the amount, or nobody sells that coin for that currency. Both failure descriptions say
 * that nothing was paid, so they suit only the stage before the vendor takes payment. The
 * declaration makes clear that the vendor sells, charges and delivers, and that its price may have
 * moved since the offer.
 */
export const purchase: Record<keyof typeof english, string> = {
  purchase_title: 'Comprar',
  purchase_label_getAbout: 'Recibes aprox.',
  purchase_title_currency: 'Pagar con',
  purchase_title_coin: 'Elige una moneda',
  purchase_search_currency: 'Divisa o código',
  purchase_search_coin: 'Nombre o símbolo',
  purchase_des_notFound:
    'Las monedas aparecen cuando las añades. Algunas no se venden, y otras solo en ciertas redes.',
  purchase_des_balance: 'Tienes %{amount} %{symbol}',
  purchase_title_offers: 'Ofertas',
  purchase_des_noAmount: 'Escribe una cantidad para ver quién vende y a qué precio.',
  purchase_des_failed: 'No se pudieron cargar las ofertas.',
  purchase_des_otherAmount: 'Nadie acepta esta cantidad. Escribe otra.',
  purchase_hint_message_notsupport: 'Ahora nadie vende esta moneda a cambio de esta divisa. Elige otra.',
  purchase_tag_best: 'Mejor precio',
  ex_con_des_recommend: 'Recomendado',

  purchase_order_title: 'Tu pedido',
  purchase_label_vendor: 'Vendido por',
  purchase_label_address: 'Llega a',
  purchase_address_title: 'Dirección de %{kind}',
  purchase_des_noAddress: 'Tu billetera no tiene ninguna dirección para esta moneda.',
  purchase_des_declaration:
    '%{vendor} te vende las monedas, cobra tu pago en su propia página y las envía a esta dirección. Allí el precio puede haber cambiado un poco.',
  purchase_btn_checkout: 'Continuar en %{vendor}',
  purchase_order_failed_title: 'No se creó el pedido',
  purchase_order_failed_des: 'No se pagó nada. Vuelve atrás para pedir otra oferta e inténtalo de nuevo.',
  purchase_page_failed_title: 'La página de pago no se abre',
  purchase_page_failed_des: 'No se pagó nada. Inténtalo de nuevo o elige otra oferta.',
};
