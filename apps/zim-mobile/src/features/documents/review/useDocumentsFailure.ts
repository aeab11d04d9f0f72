import { useEffect } from 'react'
import { useTranslation } from 'react-i18next'
import { useSelector, useStore } from 'react-redux'
import { ToastService } from '@veltra/common-components/toast'
import type { RootState } from '@veltra/framework/state'
import { useLeaveScreen } from '@veltra/navigation/useLeaveScreen'
import { haveDocumentsFailedSelector } from '@veltra/onboarding/state/documentSelectors'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'

/** A panel that has nothing to show would lie over the app unseen: it goes, and says why. */
export const useDocumentsFailure = (isEmpty: boolean) => {
  const { t } = useTranslation()
  const { getState } = useStore<RootState>()
  const leave = useLeaveScreen()
  const hasFailed = useSelector(haveDocumentsFailedSelector)
  const giveUp = useEffectEvent(() => {
    // A new try may have begun since the screen was drawn.
    if (!haveDocumentsFailedSelector(getState())) return
    ToastService.show({ title: t('ONBOARDING.VERIFYING_DOCUMENTS.LOAD_ERROR'), tone: 'negative' })
    leave()
  })
  useEffect(() => {
    if (isEmpty && hasFailed) giveUp()
  }, [isEmpty, hasFailed])
}
