import { useTranslation } from 'react-i18next'
import { useDispatch, useSelector } from 'react-redux'
import { TimeInForce } from '@veltra/api/enumerations'
import { setFuturesOrderIOC } from '@veltra/futures/orderForm/actions'
import {
  activeFuturesCreateOrderIOCSelector,
  activeFuturesCreateOrderOrderTypeSelector,
  futuresCreateOrderActiveInstrumentSelector,
} from '@veltra/futures/orderForm/selectors'
import { MenuOptionView } from '@veltra/order-form/rows/MenuOptionView'

/** How long a limit order waits for its price. */
export const TimeInForceSelector = () => {
  const { t } = useTranslation()
  const dispatch = useDispatch()
  const instrument = useSelector(futuresCreateOrderActiveInstrumentSelector) ?? ''
  const isIOC = useSelector(activeFuturesCreateOrderIOCSelector)
  if (useSelector(activeFuturesCreateOrderOrderTypeSelector) !== 'limit') return null
  return (
    <MenuOptionView
      label="CreateTrade.timeInForce.title"
      tooltip="CreateTrade.tooltip.timeInForceFutures"
      product="futures"
      isUsingBottomSheet
      items={[
        { id: TimeInForce.GTC, label: t('CreateTrade.timeInForce.gtc') },
        { id: TimeInForce.IOC, label: t('CreateTrade.timeInForce.ioc') },
      ]}
      value={isIOC ? TimeInForce.IOC : TimeInForce.GTC}
      onChange={id => dispatch(setFuturesOrderIOC(instrument, id === TimeInForce.IOC))}
    />
  )
}
