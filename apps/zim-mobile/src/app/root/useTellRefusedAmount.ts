import { useEffect } from 'react'
import { useTranslation } from 'react-i18next'
import { throttleTime } from 'rxjs'
import { amountRefused$ } from '@veltra/app-shared/formatting/localeInput'
import { seconds } from '@veltra/app-shared/utils/time'
import { ToastService } from '@veltra/common-components/toast'

/** Who types on after a refused key is told once. */
const PAUSE = seconds(3)

/** A field may hold another amount than the one that was typed or pasted, and nobody may notice. */
export const useTellRefusedAmount = () => {
  const { t } = useTranslation()
  useEffect(() => {
    const telling = amountRefused$.pipe(throttleTime(PAUSE)).subscribe(refusal =>
      ToastService.show({
        title: refusal.shown ? t('AmountRefused.shown', refusal) : t('AmountRefused.title'),
        text:
          refusal.maxDecimals === undefined ? t('AmountRefused.text') : t('AmountRefused.tooFine', refusal),
        tone: 'warning',
      }),
    )
    return () => telling.unsubscribe()
  }, [t])
}
