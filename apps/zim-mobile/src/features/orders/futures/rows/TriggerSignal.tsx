import { useTranslation } from 'react-i18next'
import { useDispatch, useSelector } from 'react-redux'
import { isTriggerOrderType } from '@veltra/app-shared/utils/orders'
import { setFuturesTriggerSignal } from '@veltra/futures/orderForm/actions'
import {
  activeFuturesCreateOrderOrderTypeSelector,
  activeFuturesCreateOrderTriggerSignalSelector,
  futuresCreateOrderActiveInstrumentSelector,
} from '@veltra/futures/orderForm/selectors'
import { MenuOptionView } from '@veltra/order-form/rows/MenuOptionView'

const SIGNALS = ['last', 'spot', 'mark'] as const

/** Which price sets the order off. */
export const TriggerSignal = () => {
  const { t } = useTranslation()
  const dispatch = useDispatch()
  const instrument = useSelector(futuresCreateOrderActiveInstrumentSelector) ?? ''
  const signal = useSelector(activeFuturesCreateOrderTriggerSignalSelector)
  if (!isTriggerOrderType(useSelector(activeFuturesCreateOrderOrderTypeSelector))) return null
  return (
    <MenuOptionView
      label="CreateTrade.triggerSignal"
      tooltip="CreateTrade.tooltip.triggerSignal"
      product="futures"
      isUsingBottomSheet
      items={SIGNALS.map(id => ({ id, label: t(`CreateTrade.trigger-price.${id}Price`) }))}
      value={signal}
      onChange={id => dispatch(setFuturesTriggerSignal(instrument, id))}
    />
  )
}
