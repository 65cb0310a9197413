/**
 * How the app speaks Spanish, for Spain and Latin America alike.
 *
 * The person is "tú", never "vos" or "usted"; no exclamation marks. Buttons are infinitives (Copiar dirección),
 * instructions imperatives (Acerca tu tarjeta). Quotation marks “ ”, percentages without a space (5%). Words that
 * both sides of the ocean use: teléfono, toca (screen), presiona (button), escribe, elige, toma, añade, correo.
 * Not: coger, móvil, celular, ingresar, ordenador.
 *
 * wallet: billetera · software wallet: billetera de software · cold, hot: fría, caliente
 * card: tarjeta · primary card: tarjeta principal · backup card: tarjeta de respaldo · set: conjunto
 * recovery phrase: frase de recuperación · keys: claves · password: contraseña
 * card password: contraseña de la tarjeta · pairing password: contraseña de vinculación · pair: vincular
 * restore a wallet: recuperar · reset a card (which erases it): restablecer · empty: vaciar · erase: borrar
 * hold the card to the phone: acercar la tarjeta al teléfono · have it ready: tenerla a mano
 * firmware: firmware · settings: ajustes
 * coin: moneda · currency (dollar, euro): divisa · token: token · balance: saldo · amount: cantidad
 * address: dirección · from, to: de, para · recipient: destinatario · contact: contacto · memo: el memo · tag: el tag
 * network: red · chain: cadena · RPC URL: URL de RPC · block explorer: explorador de bloques
 * currency symbol: símbolo de la moneda · transaction ID: ID de transacción · custom token: token personalizado
 * smart contract: contrato inteligente · MEV protection: protección MEV
 * fee: comisión · network fee: comisión de red · gas: gas · change (Bitcoin): cambio · rate: tasa, cotización
 * payment: pago · transaction: transacción · history: historial · order: orden (of a purchase: pedido)
 * request: solicitud · sign: firmar · confirm: confirmar · reject: rechazar
 * allow (a site, Bluetooth, a phone): permitir · approve (spending): aprobar, aprobación · revoke: revocar
 * trust line: línea de confianza
 * swap: canjear, el canje · buy: comprar · provider: proveedor · exchange: plataforma de intercambio
 * stake: hacer staking · unstake: deshacer staking · staked: en staking · validator: validador
 * take back, withdraw: retirar · withdrawal, payout: retiro · deposit: depositar, depósito
 * reward: recompensa · claim: reclamar · fetch what a partner has ready: recoger
 * earn: ganar (people), rendir (coins) · yield: rendimiento · the label of a rate: APY
 * lend: prestar (a "préstamo" is what one owes)
 * vault: bóveda · shares of a vault: participaciones · stock: acción · partner: socio
 * terms of use: condiciones de uso · learn more: Más información · try again: Reintentar (button), Inténtalo de nuevo
 * remove: quitar · delete: eliminar · hide: ocultar · safe (coins): a salvo · on its way back: volviendo
 */
export * from './accounts';
export * from './bankRamp';
export * from './banners';
export * from './browser';
export * from './cardBackups';
export * from './cardPassword';
export * from './cardSetup';
export * from './cards';
export * from './coins';
export * from './common';
export * from './confirmation';
export * from './diagnosis';
export * from './doppler';
export * from './earn';
export * from './energyRental';
export * from './errors';
export * from './explore';
export * from './firmware';
export * from './gauntlet';
export * from './history';
export * from './lombard';
export * from './market';
export * from './networks';
export * from './nft';
export * from './notices';
export * from './notifications';
export * from './onboarding';
export * from './overlays';
export * from './partnerStaking';
export * from './pay';
export * from './purchase';
export * from './qrLink';
export * from './receive';
export * from './roSetup';
export * from './security';
export * from './send';
export * from './settings';
export * from './signing';
export * from './signMessage';
export * from './softwareWallet';
export * from './staking';
export * from './start';
export * from './swap';
export * from './tokenPage';
export * from './wallet';
export * from './walletConnect';
export * from './webPage';
