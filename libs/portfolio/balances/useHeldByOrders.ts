import { useTranslation } from 'react-i18next'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { ordersTotalVolumeOfAssetSelector } from './selectors'

/** Says what open orders hold back of an asset, for whoever owns more of it than is available; nothing where they hold none. */
export const useHeldByOrders = (assetName: string, format: (amount: number) => string) => {
  const { t } = useTranslation()
  const held = useParameterizedSelector(ordersTotalVolumeOfAssetSelector, { assetName })
  return held > 0 ? t('Funding.withdrawHeldByOrders', { amount: format(held) }) : undefined
}
