import { useState } from 'react'
import { recordError } from '@veltra/app-shared/recordError'
import { trackEvent } from '@veltra/app-shared/tracking'
import { BottomSheet } from '@veltra/common-components/bottom-sheet'
import type { FundingContextType } from '@veltra/funding/fundingKinds'
import { SupportPanel as FundingSupport } from '@veltra/funding/SupportPanel'
import { navigatorRef } from '@veltra/navigation/navigationService'
import { getCurrentNavigationRoute, getRouteBelow } from '@veltra/navigation/routeHelpers'
import type { Routes } from '@veltra/navigation/Routes'
import { useParams } from '@veltra/navigation/useParams'
import { openInAppBrowser } from '@veltra/support/openInAppBrowser'
import { openSupportService } from '@veltra/support/openSupportService'
import { useOpenSupportPressHandler } from '@veltra/support/useOpenSupportPressHandler'

/** What to read on the way. Deposits over Lightning have no article. */
const ARTICLES: Partial<Record<FundingContextType, string>> = {
  'deposit-crypto': '7078582415636',
  'withdraw-crypto': '6551972073364',
}

const openHelp = async (context?: FundingContextType) => {
  if (!context) return openInAppBrowser('helpCenter')
  const article = ARTICLES[context]
  if (article) await openSupportService.openArticle(article)
}

/** The screen that the user needs help with. */
const getPageName = () => {
  const state = navigatorRef.current?.getRootState()
  const below = state && getRouteBelow(state)
  return below && getCurrentNavigationRoute({ routes: [below] })?.name
}

/** The ways to help from the screens of funding. */
export const SupportPanel = () => {
  const { context } = useParams<Routes.FundingSupportPanel>() ?? {}
  const { handlePress } = useOpenSupportPressHandler()
  const [pageName] = useState(getPageName)
  return (
    <FundingSupport
      sheet={BottomSheet}
      onHelpCenterPress={() => {
        trackEvent('Visit Veltra support pressed', { pageName })
        openHelp(context).catch(recordError)
      }}
      onChatPress={() => {
        trackEvent('Chat with us pressed', { pageName })
        void handlePress()
      }}
    />
  )
}
