import { useTranslation } from 'react-i18next'
import { useDispatch } from 'react-redux'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { Balance } from '@veltra/design/icons/Balance'
import { CloseCircle } from '@veltra/design/icons/CloseCircle'
import { Edit } from '@veltra/design/icons/Edit'
import { File } from '@veltra/design/icons/File'
import { closeFuturesPositionOrder } from '@veltra/futures/orderForm/actions'
import type { FuturesPosition } from '@veltra/futures/symbols/records'
import { closePositions } from '@veltra/margin/positions/actions'
import type { OpenPosition } from '@veltra/market-data/openPositions'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import type { MenuItem } from './ItemMenu'
import { useMarketMenu } from './useMarketMenu'

export type AnyPosition = OpenPosition | FuturesPosition

/** What can be done with an open position. */
export const usePositionActions = (position: AnyPosition, instrument?: string): MenuItem[] => {
  const { t } = useTranslation()
  const dispatch = useDispatch()
  const { navigate } = useNavigation()
  const { base, quote, pair: assetPairId } = position
  const { closeAndRun, openMarket, goToMarket } = useMarketMenu({ base, quote, instrument })

  const openPosition = () => {
    if (instrument) navigate(Routes.OpenSinglePositionDetail, { assetPairId, instrument })
    else if (Number(position.positions) > 1) {
      navigate(Routes.OpenPositionNavigator, { screen: Routes.OpenPositionDetails, params: { assetPairId } })
    } else navigate(Routes.OpenSingleBundledPositionDetail, { assetPairId })
  }
  /** Shows the ticket of the market, filled with the order that ends the position. */
  const endPosition = (isSettled: boolean) => {
    dispatch(closePositions({ assetPairId }, isSettled))
    openMarket()
  }

  const view: MenuItem = {
    text: t('ActionSheet.viewDetails'),
    icon: File,
    onPress: closeAndRun(() => {
      trackEvent('Panel View Position Pressed')
      openPosition()
    }),
  }
  const settle: MenuItem = {
    text: t('ActionSheet.SettlePosition'),
    icon: Balance,
    iconStyle: { transform: [{ scaleX: -1 }] },
    onPress: closeAndRun(() => {
      trackEvent('Panel Settle Position Pressed')
      endPosition(true)
    }),
  }
  const edit: MenuItem = {
    text: t('ActionSheet.EditPosition'),
    icon: Edit,
    onPress: closeAndRun(() => {
      if (instrument) navigate(Routes.FuturesEditPositionPanel, { base, quote, instrument })
    }),
  }
  const close: MenuItem = {
    text: t('ActionSheet.ClosePosition'),
    icon: CloseCircle,
    tone: 'negative',
    onPress: closeAndRun(() => {
      trackEvent('Panel Close Position Pressed')
      if (!instrument) return endPosition(false)
      openMarket()
      dispatch(closeFuturesPositionOrder(instrument))
    }),
  }
  return [view, goToMarket, instrument ? edit : settle, close]
}
