import { useEffect } from 'react'
import { useTranslation } from 'react-i18next'
import { pasteRefused$ } from '@veltra/app-shared/formatting/localeInput'
import { ToastService } from '@veltra/common-components/toast'

/** A field keeps the amount that it had, and who has pasted another one may not notice. */
export const useTellRefusedPaste = () => {
  const { t } = useTranslation()
  useEffect(() => {
    const telling = pasteRefused$.subscribe(refusal =>
      ToastService.show({
        title: t('PasteRefused.title'),
        text: refusal.reason === 'tooFine' ? t('PasteRefused.tooFine', refusal) : t('PasteRefused.text'),
        tone: 'warning',
      }),
    )
    return () => telling.unsubscribe()
  }, [t])
}
