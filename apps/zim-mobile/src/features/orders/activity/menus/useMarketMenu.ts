import { useTranslation } from 'react-i18next'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { LineChartUp } from '@veltra/design/icons/LineChartUp'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { futureInstrumentSelector } from '@veltra/market-data/futures'
import { Routes } from '@veltra/navigation/Routes'
import { useLeaveScreen } from '@veltra/navigation/useLeaveScreen'
import { useNavigation } from '@veltra/navigation/useNavigation'
import type { MenuItem } from './ItemMenu'

interface Market {
  /** Exchange codes. */
  base: string
  quote: string
  instrument?: string
}

/** "BTC/USD", or for a future "BTC Perp". */
const useMarketName = ({ base, quote, instrument }: Market) => {
  const future = useParameterizedSelector(futureInstrumentSelector, { symbol: instrument })
  const [baseName, quoteName] = [base, quote].map(getCommonAssetName)
  return instrument ? `${baseName} ${future?.marketDescription ?? ''}` : `${baseName}/${quoteName}`
}

/** What the menus of orders and of positions have in common: how they close, and the way to the market. */
export const useMarketMenu = ({ base, quote, instrument }: Market) => {
  const { t } = useTranslation()
  const market = useMarketName({ base, quote, instrument })
  const { navigate, leadOn } = useNavigation()
  const leave = useLeaveScreen()

  /** What was chosen happens once the menu, which is closed first, is out of sight. */
  const closeAndRun = (action: () => void) => () => leadOn(action)
  const openMarket = () =>
    navigate(Routes.AssetPairDetails, { baseSymbol: base, quoteSymbol: quote, instrument })
  const goToMarket: MenuItem = {
    text: t('ActionSheet.GoToMarket', { market }),
    icon: LineChartUp,
    onPress: closeAndRun(() => {
      if (!instrument && !(base && quote)) return
      trackEvent('Panel Go To Market', { pair: base + quote, instrument })
      openMarket()
    }),
  }
  return { leave, closeAndRun, openMarket, goToMarket }
}
