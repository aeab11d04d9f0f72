import { useEffect, useRef } from 'react'
import { useSelector } from 'react-redux'
import { attPromptEnabled } from '@veltra/app-shared/flags/featureSelectors'
import { recordError } from '@veltra/app-shared/recordError'
import { STORAGE_ATT_PROMPT_SHOWN } from '@veltra/app-shared/storageKeys'
import { syncStorageService } from '@veltra/framework/storage'
import { navigationService, whenReady } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import { isAndroid } from '@veltra/platform/os'
import { getTrackingPermission } from '@veltra/platform/trackingPermission'

/** Leads users of iPhones to the question whether the app may track them, unless they have answered it. */
export const useTrackingPrompt = (isAppReady: boolean) => {
  const isEnabled = useSelector(attPromptEnabled)
  const wasOpened = useRef(false)

  useEffect(() => {
    const isAnswered = syncStorageService.getBoolean(STORAGE_ATT_PROMPT_SHOWN) !== undefined
    if (!isAppReady || !isEnabled || isAndroid || isAnswered || wasOpened.current) return
    getTrackingPermission()
      .then(async permission => {
        if (permission !== 'denied' || wasOpened.current) return
        wasOpened.current = true
        // The app counts as ready while it is still locked.
        await whenReady()
        navigationService.navigate(Routes.AttPrompt)
      })
      .catch(recordError)
  }, [isAppReady, isEnabled])
}
