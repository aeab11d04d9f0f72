import { useTranslation } from 'react-i18next'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { useBalanceFormatter } from '@veltra/order-form/useAmountFormatter'
import { AvailableSpotBalanceSelector, ordersTotalVolumeOfAssetSelector } from './selectors'

/** Says what open orders hold back of an asset; nothing where they hold none, or while nobody knows. */
export const useHeldByOrders = (assetName: string) => {
  const { t } = useTranslation()
  const formatter = useBalanceFormatter(assetName, { isRounded: true })
  const isKnown = useParameterizedSelector(AvailableSpotBalanceSelector, { assetName }) !== null
  const held = useParameterizedSelector(ordersTotalVolumeOfAssetSelector, { assetName })
  if (!isKnown || held === 0) return undefined
  return t('Portfolio.heldByOrders', { amount: `${formatter.format(held)} ${getCommonAssetName(assetName)}` })
}
