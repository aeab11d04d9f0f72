import type { LayoutChangeEvent } from 'react-native'
import { TopBanners, type ExtraBanner } from '@veltra/common-components/banners/TopBanners'
import { Layout } from '@veltra/design/layout'
import { NavBar } from '@veltra/design/nav-bar'
import { Screen } from '@veltra/design/screen'
import { useTicker } from '@veltra/market-data/tickers/hooks'
import { useIsSeen } from '@veltra/navigation/sight'
import { useMarketParams } from '../hooks/useMarketParams'
import { MarketPillButton } from './MarketPillButton'
import { PricePercentage } from './PricePercentage'

interface MarketDetailsNavBarProps {
  onBack: () => void
  /** Tells the height in whole points with every layout. */
  onNavBarHeight?: (height: number) => void
}

const BANNERS: readonly ExtraBanner[] = ['pair-status', 'uk-regulatory']
const FUTURES_BANNERS: readonly ExtraBanner[] = ['futures-status', ...BANNERS]

export const MarketDetailsNavBar = ({ onBack, onNavBarHeight }: MarketDetailsNavBarProps) => {
  const { baseSymbol, quoteSymbol, instrument } = useMarketParams()
  const ticker = useTicker(baseSymbol, quoteSymbol, {
    instrument,
    // The ticket and the review of an order leave it in sight.
    always: useIsSeen(),
    subscribeTo: ['price', 'last24HrChange', 'volume', 'volumeQuote'],
  })
  return (
    <Screen.NavBar
      onBack={onBack}
      onLayout={({ nativeEvent }: LayoutChangeEvent) =>
        onNavBarHeight?.(Math.round(nativeEvent.layout.height))
      }
      headerLeft={
        <Layout horizontal flex align="center" gap={3} spacingEnd={5}>
          <MarketPillButton volume={instrument ? ticker?.volumeQuote : ticker?.volume} />
          <PricePercentage price={ticker?.price} percentChange={ticker?.last24HrChange} />
        </Layout>
      }
    >
      <NavBar.Top>
        <TopBanners extraBanners={instrument ? FUTURES_BANNERS : BANNERS} />
      </NavBar.Top>
    </Screen.NavBar>
  )
}
