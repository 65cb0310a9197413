/*
 * Supplies the Spanish text for the page of one coin or token: its payments, market figures, share
 * conversion, reserve and earning entries. The texts are plain constants, and a caller picks one
 * by key and replaces each %{...} slot with a value. Slot names are not covered by the key type,
 * so a misspelt one still compiles.
 */
import type { tokenPage as english } from '../en/tokenPage';

export const tokenPage: Record<keyof typeof english, string> = {
  tokenPage_btn_more: 'Más',
  tokenPage_btn_previous: 'Dirección anterior',
  tokenPage_btn_next: 'Dirección siguiente',
  tokenPage_title_history: 'Historial',
  tokenPage_btn_explorer: 'Ver en el explorador de bloques',
  tokenPage_des_noHistory: 'Aún no hay movimientos. Aquí verás los pagos.',
  tokenPage_des_noHistoryHere:
    'Aún no hay movimientos en esta dirección. Si tenías esta moneda en otra billetera, puede que siga allí, en otra dirección.',
  tokenPage_des_otherNetworks: '%{symbol} en otras redes aparece cuando lo añades.',
  tokenPage_des_historyFailed: 'No se pudieron cargar los pagos más recientes. Actualiza para reintentar.',
  tokenPage_error_noExplorerUrl:
    'Esta red aún no tiene explorador de bloques. Añade uno en tu lista de redes.',
  tokenPage_con_label_marketPrice: 'Precio de mercado',
  tokenPage_con_label_convertedShares: 'Acciones que representa',
  tokenPage_ondoConversion_modal_text:
    'Este token representa acciones de una empresa. Los dividendos se reinvierten, así que un token pasa a representar poco a poco más de una acción.',
  tokenPage_ondoConversion_modal_footnote: '1 %{symbol} ≈ %{multiplier} %{ticker}',
  tokenPage_con_title_news: 'Noticias',
  tokenPage_con_label_underlyingStockName: 'Empresa',
  tokenPage_con_label_underlyingTicker: 'Acción',
  tokenPage_con_label_underlyingStockPrice: 'Precio de una acción',
  tokenPage_con_label_underlyingMarketCap: 'Capitalización',
  tokenPage_con_label_conversionRatio: 'Lo que representa un token',
  tokenPage_con_label_marketCapRank: 'Puesto por capitali\u00adzación',
  tokenPage_con_label_marketCap: 'Capitalización',
  tokenPage_con_label_volume24h: 'Negociado en un día',
  tokenPage_con_label_change7d: 'Variación en 7 días',
  tokenPage_con_label_change30d: 'Variación en 30 días',
  tokenPage_btn_market: 'Gráfico y cifras de %{symbol}',
  market_btn_allNews: 'Ver todo',
  market_btn_allContracts: 'Ver todas las redes',
  market_des_noChart: 'No hay gráfico para este periodo.',
  tokenPage_reservedBalance_des: '%{amount} %{symbol} quedan en reserva',
  sk_1_con_button_learnMore: 'Más información',
  tokenPage_reservedBalance_modal_title: 'Por qué quedan XRP en reserva',
  tokenPage_reservedBalance_modal_text:
    'El XRP Ledger guarda en reserva una pequeña parte de cada cuenta, y más por cada token que tiene. Es tuya, y no se puede enviar mientras exista la cuenta.',
  tokenPage_con_label_earn: 'Gana',
  tokenPage_con_btn_goToStaking: 'Empezar',
  tokenPage_con_btn_openStaking: 'Abrir',
};
