import { useTranslation } from 'react-i18next'
import { useDispatch, useSelector } from 'react-redux'
import type { OrderType } from '@veltra/api/enumerations'
import { isTriggerOrderType, isTriggerWithLimitPriceOrderType } from '@veltra/app-shared/utils/orders'
import { Group } from '@veltra/design/group'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { assetPairHasIndexSelector } from '@veltra/market-data/pairs/pairFacts'
import { MenuOptionView } from '@veltra/order-form/rows/MenuOptionView'
import { TrailingStopInput } from '@veltra/order-form/TrailingStopInput'
import {
  setCloseOrderType,
  setCloseTrailingStopMaxDeviation,
  setCloseTrailingStopMaxDeviationUnit,
} from '@veltra/order-form/draft/actions'
import { tradeAssetPairSelector } from '@veltra/orders/form/market'
import {
  assetPairIdSelector,
  closeOrderTypeSelector,
  closeTrailingStopSelector,
} from '@veltra/order-form/draft/selectors'
import { useTicketMarket } from '../hooks/useTicketMarket'
import { ClosePriceInput } from './ClosePriceInput'
import { TOOLTIP } from './tooltip'
import { TriggerSignalRow } from './TriggerSignalRow'

interface ConditionalCloseRowProps {
  orderType: OrderType
  scrollToEnd: () => void
}

const NONE = 'none'
const TYPES = [
  'limit',
  'stop-loss',
  'take-profit',
  'stop-loss-limit',
  'take-profit-limit',
  'trailing-stop',
] as const

/** The order that closes this one, once it has traded. */
export const ConditionalCloseRow = ({ orderType, scrollToEnd }: ConditionalCloseRowProps) => {
  const { t } = useTranslation()
  const dispatch = useDispatch()
  const pair = useSelector(assetPairIdSelector)
  const market = useTicketMarket()
  const hasIndex = useParameterizedSelector(assetPairHasIndexSelector, market)
  const closeOrderType = useSelector(closeOrderTypeSelector)

  const choose = (next: OrderType | typeof NONE) => {
    dispatch(setCloseOrderType(pair, next === NONE ? null : next))
    if (next !== NONE) scrollToEnd()
  }
  // The form has one signal: that of the order serves both.
  const needsSignal = hasIndex && isTriggerOrderType(closeOrderType) && !isTriggerOrderType(orderType)
  return (
    <>
      <MenuOptionView<OrderType | typeof NONE>
        label="CreateTrade.conditionalClose"
        tooltip="CreateTrade.tooltip.conditionalClose"
        {...TOOLTIP}
        items={[
          { id: NONE, label: t('CreateTrade.optionNone') },
          ...TYPES.map(id => ({ id, label: t(`CreateTrade.orderType.${id}`) })),
        ]}
        value={closeOrderType ?? NONE}
        onChange={choose}
      />
      {closeOrderType && <CloseInputs {...market} type={closeOrderType} onFocus={scrollToEnd} />}
      {needsSignal && (
        <TriggerSignalRow
          label="CreateTrade.closeTriggerSignal"
          tooltip="CreateTrade.tooltip.conditionalTriggerSignal"
        />
      )}
    </>
  )
}

interface CloseInputsProps {
  base: string
  quote: string
  type: OrderType
  onFocus: () => void
}

const CloseInputs = ({ base, quote, type, onFocus }: CloseInputsProps) => {
  const pair = useSelector(assetPairIdSelector)
  const decimals = useSelector(tradeAssetPairSelector)?.pair_decimals ?? 0
  if (type === 'trailing-stop') {
    return (
      <TrailingStopInput
        base={base}
        quote={quote}
        selector={closeTrailingStopSelector}
        setValue={deviation => setCloseTrailingStopMaxDeviation(pair, deviation)}
        setUnit={unit => setCloseTrailingStopMaxDeviationUnit(pair, unit)}
        decimals={decimals}
        errorKey="closeTrailingStop"
        onFocus={onFocus}
      />
    )
  }
  return (
    <Group.Horizontal allowed={[ClosePriceInput]}>
      <ClosePriceInput field="closePrice" type={type} quote={quote} decimals={decimals} onFocus={onFocus} />
      {isTriggerWithLimitPriceOrderType(type) && (
        <ClosePriceInput
          field="closePrice2"
          type={type}
          quote={quote}
          decimals={decimals}
          onFocus={onFocus}
        />
      )}
    </Group.Horizontal>
  )
}
