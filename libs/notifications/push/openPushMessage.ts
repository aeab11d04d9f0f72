/*
 * Opens what a tapped message points to: the market for a price alert on a pair, otherwise its
 * link, and nothing for futures alerts or other types of message.
 */
import { getInverseCommonAssetName } from '@veltra/api/assetNames'
import { navigationService } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import type { PushMessage } from '@veltra/platform/pushMessages'
import { openNoticeLink } from './openNoticeLink'

const isText = (value: unknown): value is string => typeof value === 'string' && value !== ''

export const isPriceAlert = ({ data }: PushMessage) => data.scope === 'price-alerts'

/** Opens what a tapped notification is about. */
export const openPushMessage = async (message: PushMessage) => {
  const { type, deeplink, market_type: marketType } = message.data
  if (!isText(type) || type.toLowerCase() !== 'textnotification') return
  if (isPriceAlert(message)) {
    if (marketType === 'futures') return
    if (isText(deeplink) && navigationService.isReady()) {
      const [baseSymbol = '', quoteSymbol = ''] = deeplink.split('/').slice(-2).map(getInverseCommonAssetName)
      navigationService.navigate(Routes.AssetPairDetails, { baseSymbol, quoteSymbol })
      return
    }
  }
  // A price alert also ends here while the navigation isn't ready.
  await openNoticeLink(deeplink)
}
