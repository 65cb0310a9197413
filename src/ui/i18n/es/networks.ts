/*
 * Supplies the Spanish wording for managing EVM networks a user adds, and also for showing
 * balances on a card and adding coins. The English module is imported for its type alone, so none
 * of it is loaded at run time; its keys decide which entries must exist here. The network texts
 * run from the list and its empty state through the add and edit forms to removal, with separate
 * messages for the reasons an entry is turned down.
 */
import type { networks as english } from '../en/networks';

/**
 * Typing the object by the English keys makes a missing or extra key a type error. The values are
 * plain strings, though, so a dropped or misspelt placeholder such as %{name} passes the type
 * check. Keep three similar errors apart: officialChain means the app already includes the chain,
 * officialName means only the name collides, and ownNetwork means the user added it before. The
 * replacement alert quotes “Entendido”, the text of btn_confirm_str in the notices catalogue, so
 * both must change together.
 */
export const networks: Record<keyof typeof english, string> = {
  settings_title_customNetworks: 'Redes',
  customNetworks_title: 'Redes',
  customNetworks_title_empty: 'No has añadido ninguna red',
  customNetworks_des_customNetworkIsEmpty:
    'Añade cualquier red EVM con su URL de RPC. Su moneda aparecerá en tu billetera.',
  customNetworks_errorMessage_rpcIsAbnormal: 'Su URL de RPC no responde',
  customNetworks_btn_edit: 'Editar %{name}',
  customNetworks_btn_add: 'Añadir red',
  customNetworks_btn_delete: 'Quitar %{name}',
  customNetworks_title_delete: '¿Quitar %{name}?',
  customNetworks_des_delete:
    'Tus monedas en esa red siguen a salvo. Para verlas o enviarlas aquí tendrás que volver a añadirla.',
  customNetworks_btn_confirmDelete: 'Quitar',
  Search: 'Buscar',
  AddCoin_des_noMatchingResult: 'No se encontró nada',
  customNetwork_des_searchAgain: 'Prueba con otro nombre o con el ID de cadena.',

  editNetwork_title: 'Editar la red',
  editNetwork_btn_save: 'Guardar',
  editNetwork_toast_saved: 'Guardado',
  addNetwork_btn_add: 'Añadir red',
  addNetwork_label_explorer: 'Explorador de bloques (opcional)',
  addNetwork_des_trustNode:
    'Usa solo una URL de RPC de confianza: su servidor ve tus direcciones e informa de tus saldos.',
  addNetwork_error_name: 'Pon un nombre a la red.',
  addNetwork_error_symbol: 'Escribe el símbolo de la moneda.',
  addNetwork_error_url: 'Escribe una dirección completa que empiece por https://',
  addNetwork_error_node: 'Esta URL de RPC no responde o es de otra cadena. Revisa la URL y el ID de cadena.',
  addNetwork_error_chainId: 'Escribe el ID de cadena como número entero.',
  addNetwork_error_officialChain: 'Esta red ya está en la app. Añade su moneda.',
  addNetwork_error_officialName: 'Una red de la app ya tiene este nombre. Elige otro.',
  addNetwork_error_ownNetwork: 'Ya añadiste esta red. Edítala en tu lista.',
  manageWallet_alert_replaceCustomEvm:
    'La app ya incluye %{networkName}. “Entendido” sustituye la red que habías añadido. Tus monedas y contactos en ella se conservan.',

  settings_title_updateCardBalances: 'Mostrar saldos en la tarjeta',
  settings_toast_cardBalances_unknown:
    'No se pudieron cargar tus saldos. La tarjeta muestra lo mismo que antes.',
  settings_toast_cardBalances_stale: 'Tu tarjeta muestra los últimos saldos conocidos',
  settings_toast_updateCardBalances: 'Tu tarjeta muestra los saldos de hoy',
  addCoin_toast_added: 'Añadido a tu billetera',
  addCoin_error_failed: 'No se pudo añadir. Tu billetera está como antes. Inténtalo de nuevo.',
  addCoin_error_otherWallet: 'Esta billetera no admite %{coinName}. Las tarjetas Uvo y Ro sí.',
  addCoin_error_retired: 'La app ya no admite %{coinName}.',
  addCoin_error_networkGone: 'Su red ya no está en la app. Añade primero la red.',
  addCoin_error_unknown: 'Esta versión de la app aún no conoce esta moneda. Actualiza la app.',
};
