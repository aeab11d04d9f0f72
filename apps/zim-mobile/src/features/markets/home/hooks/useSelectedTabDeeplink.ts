import { useEffect } from 'react'
import { buildConfig } from '@veltra/framework/buildConfig'
import type { HomeTabId } from '@veltra/market-data/homeFilters/filters'
import { getInitialLink, onLink, pageOrigin } from '@veltra/platform/links'
import { SEARCH_TAB_TYPES } from '../tabs'

const PATH = 'goToMarkets/'
/** A browser opens the app by an address of its site. */
const STARTS = [
  `veltrazim://${PATH}`,
  `${buildConfig.VELTRA_URL}/${PATH}`,
  ...(pageOrigin ? [`${pageOrigin}/${PATH}`] : []),
]

const findTab = (url: string | null) => {
  const start = STARTS.find(prefix => url?.startsWith(prefix))
  return SEARCH_TAB_TYPES.find(tab => start && url === start + tab)
}

/** Opens the tab that a link names: the link that opened the app, and each that comes while the screen is there. */
export const useSelectedTabDeeplink = (selectTab: (tab: HomeTabId) => void) => {
  useEffect(() => {
    let isGone = false
    const follow = (url: string | null) => {
      const tab = findTab(url)
      if (tab && !isGone) selectTab(tab)
    }
    // Without it the app has begun as if nobody had followed a link.
    getInitialLink().then(follow, () => undefined)
    const stopListening = onLink(follow)
    return () => {
      isGone = true
      stopListening()
    }
  }, [selectTab])
}
