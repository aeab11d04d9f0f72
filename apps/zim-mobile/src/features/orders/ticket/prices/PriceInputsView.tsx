import { uniq } from 'es-toolkit/array'
import { omit } from 'es-toolkit/object'
import { useRef } from 'react'
import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import type { OrderType } from '@veltra/api/enumerations'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { Group } from '@veltra/design/group'
import type { InputRef } from '@veltra/design/input'
import type { InlineErrors } from '@veltra/order-form/inputs'
import { OrderFormInputError } from '@veltra/order-form/OrderFormInputError'
import { TrailingStopInput } from '@veltra/order-form/TrailingStopInput'
import {
  setTrailingStopMaxDeviation,
  setTrailingStopMaxDeviationUnit,
} from '@veltra/order-form/draft/actions'
import { editOrderEditingSelector } from '@veltra/orders/edit/selectors'
import { tradeAssetPairSelector } from '@veltra/orders/form/market'
import { trailingStopSelector } from '@veltra/order-form/draft/selectors'
import { AmountSlider } from '../balance/AmountSlider'
import { BestBidBestAskButtons } from './BestBidBestAskButtons'
import { MarketOrderInput } from './MarketOrderInput'
import { OrderInput } from './OrderInput'
import { Price2OrderInput, PriceOrderInput } from './priceFields'
import { SettlementPriceInput } from './SettlementPriceInput'

interface PriceInputsViewProps {
  base: string
  quote: string
  orderType: OrderType
  errors: InlineErrors
  isEditing?: boolean
}

/** Label keys of the prices that a type has. */
const PRICES: Partial<Record<OrderType, readonly [first: string, second?: string]>> = {
  limit: ['limit'],
  'stop-loss': ['stopLoss'],
  'take-profit': ['takeProfit'],
  iceberg: ['iceberg'],
  'stop-loss-limit': ['stopLoss', 'limit'],
  'take-profit-limit': ['takeProfit', 'limit'],
}

const MEMBERS = [
  MarketOrderInput,
  OrderFormInputError,
  OrderInput,
  Price2OrderInput,
  PriceOrderInput,
  SettlementPriceInput,
  TrailingStopInput,
]

const usePriceField = ({ base, quote, orderType, errors }: PriceInputsViewProps) => {
  const { t } = useTranslation()
  const decimals = useSelector(tradeAssetPairSelector)?.pair_decimals ?? 0
  const isSending = useSelector(editOrderEditingSelector)
  const [first, second] = PRICES[orderType] ?? []
  if (orderType === 'trailing-stop') {
    return (
      <TrailingStopInput
        base={base}
        quote={quote}
        selector={trailingStopSelector}
        setValue={deviation => setTrailingStopMaxDeviation(base + quote, deviation)}
        setUnit={unit => setTrailingStopMaxDeviationUnit(base + quote, unit)}
        decimals={decimals}
        errorKey="trailingStop"
        readOnly={isSending}
      />
    )
  }
  const accessibilityLabel = t('CreateTrade.priceInputs.priceIn', { asset: getCommonAssetName(quote) })
  if (orderType === 'settle-position') return <SettlementPriceInput base={base} quote={quote} />
  if (!first) return <MarketOrderInput base={base} quote={quote} accessibilityLabel={accessibilityLabel} />
  if (second) {
    return (
      <Group.Horizontal allowed={MEMBERS}>
        <PriceOrderInput quote={quote} i18nKey={first} error={!!errors.price} />
        <Price2OrderInput quote={quote} i18nKey={second} error={!!errors.price2} />
      </Group.Horizontal>
    )
  }
  return (
    <PriceOrderInput
      // Each type is a field of its own to whoever reads the screen.
      key={first}
      quote={quote}
      i18nKey={first}
      error={!!errors.price}
      accessibilityLabel={accessibilityLabel}
      addon={orderType === 'limit' && <BestBidBestAskButtons base={base} quote={quote} />}
    />
  )
}

export const PriceInputsView = (props: PriceInputsViewProps) => {
  const { base, quote, errors, isEditing = false } = props
  const { t } = useTranslation()
  const amountRef = useRef<InputRef>(null)
  const totalRef = useRef<InputRef>(null)
  // The other fields show theirs themselves. Two minimums of the total may be the same.
  const messages = uniq(Object.values(omit(errors, ['displayVolume', 'closeTrailingStop'])).flat())
  return (
    <>
      <Group allowed={MEMBERS}>
        {usePriceField(props)}
        <Group.Horizontal allowed={MEMBERS}>
          <OrderInput
            ref={amountRef}
            field="amount"
            i18nKey="amount"
            asset={base}
            error={!!errors.amount}
            accessibilityLabel={t('CreateTrade.priceInputs.amountOf', { asset: getCommonAssetName(base) })}
          />
          <OrderInput
            ref={totalRef}
            field="total"
            i18nKey="total"
            asset={quote}
            error={!!errors.total}
            accessibilityLabel={t('CreateTrade.priceInputs.totalIn', { asset: getCommonAssetName(quote) })}
          />
        </Group.Horizontal>
        {messages.map(error => (
          <OrderFormInputError key={error} error={error} />
        ))}
      </Group>
      {!isEditing && <AmountSlider amountRef={amountRef} totalRef={totalRef} />}
    </>
  )
}
