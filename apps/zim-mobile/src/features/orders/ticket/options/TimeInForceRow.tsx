import { useTranslation } from 'react-i18next'
import { useDispatch, useSelector } from 'react-redux'
import { TimeInForce, type OrderType } from '@veltra/api/enumerations'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { MenuOptionView } from '@veltra/order-form/rows/MenuOptionView'
import { setExpirationDate, setIoc } from '@veltra/order-form/draft/actions'
import { assetPairIdSelector, expirationDateSelector, iocSelector } from '@veltra/order-form/draft/selectors'
import { TOOLTIP } from './tooltip'

/** How long the order waits in the book. */
export const TimeInForceRow = ({ orderType }: { orderType: OrderType }) => {
  const { t } = useTranslation()
  const dispatch = useDispatch()
  const { navigate } = useNavigation()
  const pair = useSelector(assetPairIdSelector)
  const isIoc = useSelector(iocSelector)
  const expirationDate = useSelector(expirationDateSelector)

  const choices = {
    [TimeInForce.GTC]: { label: 'gtc', choose: () => dispatch(setExpirationDate(pair, null)) },
    [TimeInForce.IOC]: { label: 'ioc', choose: () => dispatch(setIoc(pair)) },
    // The form changes once a date is chosen there.
    [TimeInForce.GTD]: {
      label: 'gtd',
      choose: () => navigate(Routes.ExpirationDatePanel),
    },
  }
  const offered = [
    TimeInForce.GTC,
    ...(orderType === 'limit' ? [TimeInForce.IOC] : []),
    TimeInForce.GTD,
  ] as const
  const current = expirationDate ? TimeInForce.GTD : TimeInForce.GTC
  return (
    <MenuOptionView
      label="CreateTrade.timeInForce.title"
      tooltip="CreateTrade.tooltip.timeInForce"
      {...TOOLTIP}
      items={offered.map(id => ({ id, label: t(`CreateTrade.timeInForce.${choices[id].label}`) }))}
      value={isIoc ? TimeInForce.IOC : current}
      text={expirationDate ? t('DATETIME_SHORT', { val: expirationDate }) : undefined}
      onChange={next => choices[next].choose()}
    />
  )
}
