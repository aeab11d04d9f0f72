import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import type { AssetPair } from '@veltra/api/operations/marketRecords'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { formatPercentage } from '@veltra/app-shared/formatting/numberFormatter'
import { numberWriterSelector } from '@veltra/app-shared/formatting/selectors'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { NumberValue } from '@veltra/framework/NumberValue'
import type { RootState } from '@veltra/framework/state'
import { assetsMapSelector } from '@veltra/market-data/assets/selectors'
import { assetPairFromAssetPairId } from '@veltra/market-data/pairs/pairFacts'
import { amountSelector, orderFormErrorsSelector } from '../draft/selectors'
import type { OrderFormField } from '../draft/state'

/** What is wrong with each field, in the words of the user. A field without an entry has no error. */
export type InlineErrors = Readonly<Partial<Record<OrderFormField, readonly string[]>>>

const SHOWN_PART = 15
const ZERO = new NumberValue(0)

/** An iceberg shows at least a fifteenth of itself, and never less than the market's smallest order. */
const getSmallestDisplay = ({ min_lot, lot_decimals }: AssetPair, amount: NumberValue) => {
  const share = amount.divide(SHOWN_PART)
  return share.gte(min_lot || 0) ? share.withDecimals(lot_decimals).toString() : min_lot
}

/** Only the errors of icebergs speak of the amount, which changes with each price of a market order. */
const displayedAmountSelector = (state: RootState) =>
  orderFormErrorsSelector(state).displayVolume ? amountSelector(state) : null

export const useInlineErrors = (assetPairId: string): InlineErrors => {
  const { t } = useTranslation()
  const errors = useSelector(orderFormErrorsSelector)
  const pair = useParameterizedSelector(assetPairFromAssetPairId, { assetPairId })
  const amount = useSelector(displayedAmountSelector) ?? ZERO
  const quoteAsset = useSelector(assetsMapSelector)[pair?.quote_asset ?? '']
  const write = useSelector(numberWriterSelector)
  if (!pair) return NO_ERRORS

  const asset = getCommonAssetName(pair.base_asset)
  const quote = getCommonAssetName(pair.quote_asset)
  const getValues: Readonly<Record<string, () => Record<string, unknown>>> = {
    'amount.belowMinimum': () => ({ minimum: write(pair.min_lot || 0), asset }),
    'total.costMinimum': () => ({ minimum: write(pair.min_cost || 0), asset: quote }),
    'total.belowMinimum': () => ({ minimum: write(quoteAsset?.min_lot || 0), asset: quote }),
    'displayVolume.aboveMinAmount': () => ({ minimum: write(getSmallestDisplay(pair, amount) || 0), asset }),
    'displayVolume.belowAmount': () => ({ amount: write(amount), asset }),
    'trailingStop.min': () => ({ minimum: formatPercentage(0.1, false, true) }),
    'trailingStop.max': () => ({ maximum: formatPercentage(50, false, true) }),
  }
  return Object.fromEntries(
    Object.entries(errors).map(([field, keys]) => [
      field,
      keys.map(key => t(key, getValues[key.replace('CreateTrade.inlineErrors.', '')]?.() ?? {})),
    ]),
  )
}

const NO_ERRORS: InlineErrors = Object.freeze({})
