import { useEffect, useState } from 'react'
import { useSelector } from 'react-redux'
import { isBelgiumRegulatoryBannerVisibleSelector } from '@veltra/app-shared/flags/featureSelectors'
import { syncStorageService } from '@veltra/framework/storage'
import { appState$ } from '@veltra/platform/appState'

/** Set by the banner once the user has seen it and left the app. */
export const SHOULD_BE_BANNER_RENDER_AT_BOTTOM = 'renderBelgiumRegulatoryBannerAtBottom'

const isAtBottom = () => syncStorageService.getBoolean(SHOULD_BE_BANNER_RENDER_AT_BOTTOM) === true

/** Whether the Belgian notice still stands at the top. It moves only while nobody looks. */
export const useIsBelgiumBannerTopVisible = () => {
  const isShown = useSelector(isBelgiumRegulatoryBannerVisibleSelector)
  const [isAtTop, setIsAtTop] = useState(() => isShown && !isAtBottom())
  const mayMove = isShown && isAtTop

  useEffect(() => {
    if (!mayMove) return
    const subscription = appState$.subscribe(appState => {
      if (appState === 'background' && isAtBottom()) setIsAtTop(false)
    })
    return () => subscription.unsubscribe()
  }, [mayMove])

  return isAtTop
}
