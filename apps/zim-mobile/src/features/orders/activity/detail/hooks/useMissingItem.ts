import { useEffect } from 'react'
import { useTranslation } from 'react-i18next'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { showDialog } from '@veltra/platform/dialogs'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'

/** Says that what a screen was opened for isn't there any more, and closes the screen. */
export const useMissingItem = (isMissing: boolean, texts: string) => {
  const { t } = useTranslation()
  const { goBack, canGoBack } = useNavigation()
  const leave = useEffectEvent(() => {
    void showDialog({ title: t(`${texts}.title`), message: t(`${texts}.message`) })
    if (canGoBack()) goBack()
  })
  useEffect(() => {
    if (isMissing) leave()
  }, [isMissing])
}
