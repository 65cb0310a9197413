/** What an application must know to use the simulated cards and their firmware service. */

/** The public key of the cards' secure element, uncompressed. */
export const simulatedSEPublicKey =
  '047f29b6eed6401419ce03ebe69526575b27c62eca79cdee89d535664d1eafd841dd0332010901b4876c57efee0129a906ebcefa227aa62998e5b880304a7c24b7';

/** Signs the application's requests to the firmware service. */
export const simulatedOtaApiSecret = 'simulated-firmware-service-secret';

/** Verifies the firmware service's responses. */
export const simulatedOtaVerificationKey = 'simulated-firmware-verification-key';
