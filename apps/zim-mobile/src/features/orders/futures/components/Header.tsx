import { useTranslation } from 'react-i18next'
import { StyleSheet } from 'react-native'
import { useDispatch, useSelector } from 'react-redux'
import type { UnknownAction } from 'redux'
import { BOTTOM_SHEET_SPACING, DragHandle } from '@veltra/common-components/bottom-sheet'
import { DropdownButton } from '@veltra/design/dropdown-button'
import { Layout } from '@veltra/design/layout'
import { setFuturesOrderFormOrderType, setFuturesOrderFormTradeSide } from '@veltra/futures/orderForm/actions'
import {
  activeFuturesCreateOrderOrderTypeSelector,
  activeFuturesCreateOrderTradeSideSelector,
  futuresCreateOrderActiveInstrumentSelector,
} from '@veltra/futures/orderForm/selectors'
import type { FuturesOrderType } from '@veltra/futures/symbols/records'
import { TradeTypeButton } from '@veltra/order-form/TradeTypeButton'
import { dismissKeyboard } from '@veltra/platform/keyboard'

const ORDER_TYPES: readonly FuturesOrderType[] = [
  'market',
  'limit',
  'stop-loss',
  'stop-loss-limit',
  'take-profit',
  'take-profit-limit',
  'trailing-stop',
]

/** The head of the futures ticket: side and type of the order. */
export const Header = () => {
  const { t } = useTranslation()
  const dispatch = useDispatch()
  const instrument = useSelector(futuresCreateOrderActiveInstrumentSelector) ?? ''
  const side = useSelector(activeFuturesCreateOrderTradeSideSelector) ?? 'buy'
  const orderType = useSelector(activeFuturesCreateOrderOrderTypeSelector)

  /** Another order trades at another price: the total that was typed at the one before must not go on standing there. */
  const change = (action: UnknownAction) => {
    dismissKeyboard()
    dispatch(action)
  }
  return (
    <>
      <DragHandle />
      <Layout horizontal align="center" gap={3} spacingHorizontal={BOTTOM_SHEET_SPACING} style={styles.row}>
        <Layout flex style={styles.sides}>
          <TradeTypeButton
            isTight
            selected={side}
            onChange={next => change(setFuturesOrderFormTradeSide(instrument, next))}
          />
        </Layout>
        <Layout flex>
          <DropdownButton
            items={ORDER_TYPES.map(id => ({ id, label: t(`CreateTrade.orderType.${id}`) }))}
            value={orderType}
            onChange={next => change(setFuturesOrderFormOrderType(instrument, next))}
          />
        </Layout>
      </Layout>
    </>
  )
}

const styles = StyleSheet.create({
  row: { height: 48 },
  // Half the row, and on small phones what "Kaufen" and "Verkaufen" need.
  sides: { minWidth: 176 },
})
