import { useState } from 'react'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useSelector } from 'react-redux'
import { isUKRegulatoryBannerVisibleSelector } from '@veltra/app-shared/flags/featureSelectors'
import { PerformanceLabel, useStartPerformanceTracking } from '@veltra/app-shared/performance/labelledTimings'
import { useRunMarkerOnce } from '@veltra/app-shared/performance/navigationMarks'
import { TimeToRender } from '@veltra/app-shared/performance/TimeToRender'
import { NavigationTransitionProvider } from '@veltra/charts/technical/navigationTransition'
import { FloatingFooter } from '@veltra/common-components/FloatingFooter'
import { MARKET_DETAILS_NAV_BAR_DEFAULT_HEIGHT } from '@veltra/common-components/hooks/useOrderFormStops'
import { Screen } from '@veltra/design/screen'
import { Slot } from '@veltra/navigation/slots'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { CreateAlertButton } from '../alerts/CreateAlertButton'
import { MarketDetailsSectionList } from '../components/MarketDetailsSectionList'
import { MarketTitle } from '../components/MarketTitle'
import { UnknownMarket, useIsMarketUnknown } from '../components/UnknownMarket'
import { BuySellButtons } from '../footer/BuySellButtons'
import { FuturesFavoriteButton } from '../footer/FuturesFavoriteButton'
import { SpotFavoriteButton } from '../footer/SpotFavoriteButton'
import { OrientationChanger } from '../fullChart/OrientationChanger'
import { useLeaveRestricted } from '../hooks/useLeaveRestricted'
import { useMarketDetails } from '../hooks/useMarketDetails'
import { useMarketParams } from '../hooks/useMarketParams'
import { MarketDetailsNavBar } from '../navBar/MarketDetailsNavBar'

const NAME = 'MarketDetails'
const BANNER_HEIGHT = 92

/** An estimate until the bar is laid out. */
const useNavBarHeight = () => {
  const { top } = useSafeAreaInsets()
  const hasBanner = useSelector(isUKRegulatoryBannerVisibleSelector)
  return useState(MARKET_DETAILS_NAV_BAR_DEFAULT_HEIGHT + top - 8 + (hasBanner ? BANNER_HEIGHT : 0))
}

const Market = () => {
  useRunMarkerOnce(NAME)
  useStartPerformanceTracking(PerformanceLabel.MarketDetails)
  useMarketDetails()
  useLeaveRestricted()
  const { goBack } = useNavigation()
  const { instrument } = useMarketParams()
  const [navBarHeight, setNavBarHeight] = useNavBarHeight()

  return (
    <>
      <MarketTitle />
      <Screen scrollable header={<MarketDetailsNavBar onBack={goBack} onNavBarHeight={setNavBarHeight} />}>
        <NavigationTransitionProvider>
          <MarketDetailsSectionList height={navBarHeight} />
        </NavigationTransitionProvider>
        <FloatingFooter>
          {instrument ? <FuturesFavoriteButton /> : <SpotFavoriteButton />}
          <CreateAlertButton />
          <BuySellButtons />
        </FloatingFooter>
      </Screen>
      <Slot name="OrderFormContainer" />
      <OrientationChanger />
      <Slot name="FuturesLeveragePoller" />
      <TimeToRender name={NAME} readyToInteract />
    </>
  )
}

/** One market: a pair, or a future. Another market may open on the same screen. */
export const MarketDetails = () => (useIsMarketUnknown() ? <UnknownMarket /> : <Market />)
