/*
 * Collects Spanish texts that interrupt or inform the user across the app: Bluetooth and storage
 * trouble, device risk warnings, missing wallets, privacy consent, release notes and requests from
 * a page to add a network. The entries mix plain sentences with Markdown, and the keys ending in
 * Markdown mark those whose symbols and line breaks are formatting. Some messages carry
 * placeholders for a version, a network name or a link target. The explanations of what a network
 * is belong with the page request, whereas the form errors for typing one in by hand live in the
 * networks catalogue.
 */
import type { notices as english } from '../en/notices';

/**
 * The calculation help is a template literal, so its line breaks and the absence of indentation
 * are part of the text: indenting its lines to match the code would put spaces into the Markdown,
 * and four or more stop a line from being read as a heading. In the consent text the double \n
 * separates paragraphs and %{url} must stay inside the link's parentheses. state_notSaved warns
 * that a change lasts only until the app is reopened, while change_notSaved says that it was not
 * saved and should be tried again, so the two are not interchangeable.
 */
export const notices: Record<keyof typeof english, string> = {
  dialog_ble_unauthorized_body:
    'Permite el Bluetooth en los ajustes de tu teléfono para conectar con tu tarjeta.',
  cmm_goToSettings: 'Abrir ajustes',
  ble_alertMessage_powerOff: 'El Bluetooth está desactivado. Actívalo para conectar con tu tarjeta.',
  cmm_notSupportHot: 'Esto solo funciona con una tarjeta. Cambia a la billetera de una tarjeta para usarlo.',
  state_notSaved:
    'No se pudo guardar tu último cambio: puede que el almacenamiento de este teléfono esté lleno. Libera espacio, o el cambio se perderá cuando la app se abra de nuevo.',
  change_notSaved: 'No se pudo guardar este cambio. Libera espacio en tu teléfono e inténtalo de nuevo.',
  tx_error_coinDataIncomplete:
    'No podrás enviar esta moneda hasta que se recarguen sus datos. Quítala de tu lista y añádela otra vez.',
  btn_goTo: 'Abrir',
  fe_2_title_notice: 'No se pudo trasladar una billetera',
  walletManagement_migrationError:
    'La actualización no pudo trasladar el registro de una billetera. Tus monedas están a salvo. Recupera la billetera o conecta otra vez su tarjeta.',
  btn_confirm_str: 'Entendido',

  highRisk_title: 'Este teléfono no es seguro',
  highRisk_des_rooted:
    'Se eliminó su protección, así que otras apps podrían leer tus claves. Guarda tus monedas en una tarjeta o en otro teléfono.',
  highRisk_des_developerMode:
    'Las opciones para desarrolladores están activadas. Alguien con un cable podría llegar a esta billetera. Desactívalas si no las necesitas.',

  wallet_con_des_assetChangeCalculationHelpMarkdown: `# Cómo se calcula la variación
## El gráfico muestra lo que valían durante el periodo elegido las monedas que tienes ahora.
> Saldo de hoy × precios pasados
> - Lo que entró o salió antes no cuenta.
> - Las monedas que no están en tu lista no cuentan en el total.`,
  wallet_con_des_clickPeriodTagHint: 'Toca la etiqueta del periodo para ver cómo se calcula la variación.',

  selectFiatCurrency_title: 'Divisa',

  wallet_title_nonRecoveredHardWallet: 'Esta tarjeta aún no tiene billetera',
  wallet_des_nonRecoveredHardwareWalletAlert: 'Crea una o recupera la tuya para usar esto.',
  wallet_title_nonRecoveredWallet: 'Aún no hay billetera',
  wallet_des_nonRecoveredSoftwareWalletAlert: 'Crea una o recupera la tuya para usar esto.',
  wallet_btn_recoverWallet: 'Configurar',

  privacyPolicyConsent_title: 'Qué sale de este teléfono',
  privacyPolicyConsent_desMarkdown:
    'Tus claves y tu frase de recuperación nunca salen de este teléfono ni de tu tarjeta.\n\nNosotros y los servicios que usamos recibimos tus direcciones y pagos, los mensajes que firmas, los sitios que abres aquí, cómo usas la app y los informes de errores, junto con un identificador de esta app. La [política de privacidad](%{url}) explica quién recibe qué, y por qué.',
  privacyPolicyConsent_btn: 'Aceptar',
  releaseNote_title: 'Conviene saber',
  releaseNote_des_phrase:
    'Si tienes una frase de recuperación, guárdala en papel: con ella recuperas tus monedas.',
  releaseNote_des_cards:
    'Si configuraste tus tarjetas sin frase, tus monedas solo se recuperan con una tarjeta y la contraseña de la tarjeta. ¿Has olvidado la contraseña? Cámbiala en “Ajustes de la tarjeta”.',
  releaseNote_des_lock: 'Para bloquear la app, ve a Ajustes y después a Seguridad.',
  wallet_con_title_latestVersion: 'Ya está aquí la versión %{version}',
  wallet_con_des_latestVersion: '¿Descargarla ahora? Tus billeteras quedan como están.',
  btn_update: 'Actualizar',

  addNetwork_title: 'Añadir una red',
  addNetwork_title_allowAddNetwork:
    'Esta página quiere añadir una red. Revísala antes: el servidor de su URL de RPC verá tus direcciones.',
  addNetwork_title_faq: '¿Qué es una red?',
  addNetwork_des_faq:
    'Una red es una cadena de bloques con su propia moneda. Su URL de RPC lleva al servidor al que esta app pregunta por tus saldos y envía tus pagos. Añade solo redes en cuyo servidor confíes: uno malo puede mostrar saldos falsos, pero nunca mover tus monedas.',
  addNetwork_error_refused:
    'No se añadió: los datos de la red son incorrectos o su URL de RPC es de otra cadena.',
  networkName_title: 'Nombre',
  chainID_title: 'ID de cadena',
  rpcUrl_title: 'URL de RPC',
  symbol_title: 'Símbolo de la moneda',
  blockchainExplore_title: 'Explorador de bloques',
  cmm_add_success: 'Añadido',
  notice: 'Un paso más',
  addNetworkNotice_coinNeedAdd: 'Añade a tu lista la moneda de %{networkName} para verla y usarla.',
  storage_full:
    'El almacenamiento de este teléfono está lleno. Hasta que liberes espacio, los saldos y el historial pueden no estar al día, incluso después de un pago.',
};
