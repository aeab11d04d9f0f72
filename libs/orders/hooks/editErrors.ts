import { getCommonAssetName } from '@veltra/api/assetNames'
import { convertErrorCodeToTranslationKey } from '@veltra/api/errorCodes/translationKeys'
import { buildConfig } from '@veltra/framework/buildConfig'
import type { RootState } from '@veltra/framework/state'
import { GetAssetPairFromAssetPairId } from '@veltra/market-data/pairs/pairFacts'
import { openOrderFromPropsSelector } from '../openOrders/selectors'

// What the exchange says when it refuses the edit of an order.

export const isEditOrderTfaError = (code?: string | null) =>
  code === 'General:Permission denied:2FA authentication failed'
export const isEditOrderSuitabilityLimitExceededError = (code?: string | null) =>
  code === 'BM:limit exceeded:SL'

export interface TranslatedEditError {
  readonly errorTitle: string
  readonly errorMessage: string
  /** Both empty where there is nothing to read. */
  readonly errorLinkText: string
  readonly errorLink: string
}

interface Translation {
  readonly t: (key: string, values?: Record<string, unknown>) => string
  readonly exists: (key: string) => boolean
}

/** The minimum that an edit fell short of. */
const getMinimum = (key: string, orderId: string, state: RootState) => {
  const assetPairId = openOrderFromPropsSelector(state, { orderId })?.pair.replace('/', '') ?? ''
  const pair = GetAssetPairFromAssetPairId(state, { assetPairId })
  if (!pair) return { minimumValue: '', assetName: '' }
  return {
    General_Invalid_arguments_volume: {
      minimumValue: pair.min_lot,
      assetName: getCommonAssetName(pair.base_asset),
    },
    Order_Cost_minimum_not_met: {
      minimumValue: pair.min_cost,
      assetName: getCommonAssetName(pair.quote_asset),
    },
  }[key]
}

export const getTranslatedOrderEditError = (
  code: string,
  orderId: string,
  { t, exists }: Translation,
  state: RootState,
): TranslatedEditError => {
  const key = convertErrorCodeToTranslationKey(code)
  const base =
    [`EditOrderErrors.${key}`, `Errors.${key}`].find(name => exists(`${name}.title`)) ??
    'EditOrderErrors.Generic'
  const hasLink = exists(`${base}.linkText`) && exists(`${base}.link`)
  return {
    errorTitle: t(`${base}.title`),
    errorMessage: t(`${base}.message`, getMinimum(key, orderId, state)),
    errorLinkText: hasLink ? t(`${base}.linkText`) : '',
    errorLink: hasLink ? t(`${base}.link`, { site: buildConfig.VELTRA_URL }) : '',
  }
}
