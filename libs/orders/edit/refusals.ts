import i18next from 'i18next'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { convertErrorCodeToTranslationKey } from '@veltra/api/errorCodes/translationKeys'
import { numberWriterSelector } from '@veltra/app-shared/formatting/selectors'
import { buildConfig } from '@veltra/framework/buildConfig'
import type { RootState } from '@veltra/framework/state'
import { assetPairFromAssetPairId } from '@veltra/market-data/pairs/pairFacts'
import type { TradeDetails } from '@veltra/order-form/draft/TradeDetails'

type Market = Pick<TradeDetails, 'base' | 'quote'>

/** The minimum that a change fell short of. */
const getMinimum = (key: string, { base, quote }: Market, state: RootState) => {
  const pair = assetPairFromAssetPairId(state, { assetPairId: base + quote })
  const write = numberWriterSelector(state)
  return {
    General_Invalid_arguments_volume: {
      minimumValue: write(pair?.min_lot ?? ''),
      assetName: getCommonAssetName(base),
    },
    Order_Cost_minimum_not_met: {
      minimumValue: write(pair?.min_cost ?? ''),
      assetName: getCommonAssetName(quote),
    },
  }[key]
}

const GENERIC = 'EditOrderErrors.Generic'

export interface EditRefusal {
  /** In the exchange's own words, "Order:Cost minimum not met", or the app's. */
  readonly code: string
  /** For people, where nothing is said of the code here. */
  readonly reason?: string
}

/** Says what it means when the exchange refuses to change an order. */
export const explainEditRefusal = ({ code, reason }: EditRefusal, market: Market, state: RootState) => {
  const key = convertErrorCodeToTranslationKey(code)
  const base =
    [`EditOrderErrors.${key}`, `Errors.${key}`].find(name => i18next.exists(`${name}.title`)) ?? GENERIC
  const hasLink = i18next.exists(`${base}.linkText`) && i18next.exists(`${base}.link`)
  return {
    title: i18next.t(`${base}.title`),
    message: (base === GENERIC && reason) || i18next.t(`${base}.message`, getMinimum(key, market, state)),
    link: hasLink
      ? {
          text: i18next.t(`${base}.linkText`),
          url: i18next.t(`${base}.link`, { site: buildConfig.VELTRA_URL }),
        }
      : undefined,
  }
}
