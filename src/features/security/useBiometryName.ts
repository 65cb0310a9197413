import { useAnswer } from '@/ui/hooks/useAnswer';
import type { TextKey } from '@/ui/i18n/translations';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { BiometricManager } from './biometricManager';

const FINGERPRINT = { titleKey: 'biometry_title_fingerprint', nameKey: 'biometry_name_fingerprint' } as const;
const FACE = { titleKey: 'biometry_title_face', nameKey: 'biometry_name_face' } as const;

/** The names that the platforms return. */
const KINDS: Record<string, { titleKey: TextKey; nameKey: TextKey }> = {
  FaceID: { titleKey: 'biometry_faceId', nameKey: 'biometry_faceId' },
  TouchID: { titleKey: 'biometry_touchId', nameKey: 'biometry_touchId' },
  Face: FACE,
};

/** The name of the phone's biometrics, as a title and for use within a sentence. */
export function useBiometryName(): { titleKey: TextKey; biometry: string } {
  const { t } = useTranslation();
  const { data: type = '' } = useAnswer(BiometricManager.getSupportedBiometryType, []);
  const { titleKey, nameKey } = KINDS[type] ?? FINGERPRINT;
  return { titleKey, biometry: t(nameKey) };
}
