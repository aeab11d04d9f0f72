import { getCommonAssetName } from '@veltra/app-shared/assetNames'
import { Screen } from '@veltra/design/screen'
import { toCome } from '@veltra/framework/toCome'
import { useMarketParams } from '../hooks/useMarketParams'

interface MarketDetailsNavBarProps {
  onBack: () => void
  /** Tells the height in whole points with every layout. */
  onNavBarHeight?: (height: number) => void
}

export const MarketDetailsNavBar = toCome(
  'The head of a market',
  ({ onBack, onNavBarHeight }: MarketDetailsNavBarProps) => {
    const { baseSymbol, quoteSymbol } = useMarketParams()
    return (
      <Screen.NavBar
        onBack={onBack}
        onLayout={({ nativeEvent }) => onNavBarHeight?.(Math.round(nativeEvent.layout.height))}
        title={`${getCommonAssetName(baseSymbol)}/${getCommonAssetName(quoteSymbol)}`}
      />
    )
  },
)
