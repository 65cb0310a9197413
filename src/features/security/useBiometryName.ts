/*
 * Looks up the texts for the phone's sensor. The facts come asynchronously through useAnswer, so a
 * component may first render with the default name.
 */
import { biometrics } from '@/platform/biometrics';
import type { SensorName } from '@/platform/biometrics/biometrics';
import { useAnswer } from '@/ui/hooks/useAnswer';
import type { TextKey } from '@/ui/i18n/translations';
import { useTranslation } from '@/ui/i18n/useTranslation';

/**
 * The Record type demands an entry for each SensorName, so a new sensor without texts doesn't
 * compile.
 */
const NAMES: Record<SensorName, { titleKey: TextKey; nameKey: TextKey }> = {
  FaceID: { titleKey: 'biometry_faceId', nameKey: 'biometry_faceId' },
  TouchID: { titleKey: 'biometry_touchId', nameKey: 'biometry_touchId' },
  Face: { titleKey: 'biometry_title_face', nameKey: 'biometry_name_face' },
  Fingerprint: { titleKey: 'biometry_title_fingerprint', nameKey: 'biometry_name_fingerprint' },
};

/** The name of the phone's biometrics, as a title and for use within a sentence. */
export function useBiometryName(): { titleKey: TextKey; biometry: string } {
  const { t } = useTranslation();
  const { data } = useAnswer(biometrics.getFacts, []);
  // Fingerprint serves until the facts have come, and also when they name no sensor.
  const { titleKey, nameKey } = NAMES[data?.sensorName ?? 'Fingerprint'];
  return { titleKey, biometry: t(nameKey) };
}
