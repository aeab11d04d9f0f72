import { useTranslation } from 'react-i18next'
import { showDialog } from '@veltra/platform/dialogs'

/** Tells that the answer of a security key doesn't count. The next one needs another challenge, so the prompt has closed. */
export const useTellKeyRefusal = () => {
  const { t } = useTranslation()
  return () =>
    void showDialog({
      title: t('TFA.WRONG_SECURITY_KEY'),
      buttons: [{ text: t('Shared.ok'), style: 'cancel' }],
      cancelable: true,
    })
}
