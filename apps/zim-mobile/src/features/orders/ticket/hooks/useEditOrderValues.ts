import { omit } from 'es-toolkit/object'
import { useEffect } from 'react'
import { useDispatch, useSelector, useStore } from 'react-redux'
import { getOrderLeverageNumber } from '@veltra/app-shared/utils/orders'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { NumberValue, type NumberInput } from '@veltra/framework/NumberValue'
import type { RootState } from '@veltra/framework/state'
import { futuresCreateOrderActiveInstrumentSelector } from '@veltra/futures/orderForm/selectors'
import { orderBookService } from '@veltra/market-data/orderBook/service'
import {
  leaveSideForm,
  openSideForm,
  setOrderFormAssetPairId,
  setOrderFormState,
} from '@veltra/order-form/draft/actions'
import { calculateTotal, isNumberValueEq } from '@veltra/order-form/amounts'
import type { OrderForm } from '@veltra/order-form/draft/OrderForm'
import {
  amountSelector,
  assetPairIdSelector,
  displayVolumeSelector,
  price2Selector,
  priceSelector,
  totalSelector,
  trailingStopDeviationUnitSelector,
  trailingStopMaxDeviationSelector,
} from '@veltra/order-form/draft/selectors'
import type { Order, OrderWithAssets } from '@veltra/orders/order'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import { getPairId, getValueDecimals } from './getValueDecimals'

const read = (value?: NumberInput | null) =>
  value === undefined || value === null ? null : new NumberValue(value)

const readOrder = (order: OrderWithAssets, decimals: number) => ({
  amount: read(order.size),
  price: read(order.price),
  price2: read(order.price2 || null),
  total: calculateTotal(order.size, order.price2 || order.price, decimals),
  displayVolume: read(order.displayVolume),
  trailingStopMaxDeviation: read(order.trailingMaxDeviation),
})

type LoadedValues = ReturnType<typeof readOrder>

const toForm = (order: OrderWithAssets, values: LoadedValues): Partial<OrderForm> => ({
  activeInput: 'amount',
  orderType: order.type,
  tradeType: order.side,
  leverage: getOrderLeverageNumber(order.leverage) ?? null,
  postOnly: order.flags.postOnly,
  amount: values.amount?.toRecord() ?? null,
  price: values.price?.toRecord() ?? null,
  price2: values.price2?.toRecord() ?? null,
  total: values.total.toRecord(),
  displayVolume: values.displayVolume?.toRecord() ?? null,
  trailingStopMaxDeviation: values.trailingStopMaxDeviation?.toRecord() ?? null,
  ...(order.trailingUnit && { trailingStopDeviationUnit: order.trailingUnit }),
})

/** A trailing stop moves with the market, so its price and its total are nobody's edit. */
const omitMoving = <Values extends { price?: unknown; total?: unknown }>(order: Order, values: Values) =>
  order.type === 'trailing-stop' ? omit(values, ['price', 'total']) : values

const DECIMAL_PLACES = { pair: '' }
const ignoreBook = () => undefined

/** The edit has a form of its own: the draft of a new order is there again afterwards. */
const useOwnForm = (pair: string | null | undefined) => {
  const { dispatch, getState } = useStore<RootState>()
  useEffect(() => {
    if (!pair) return undefined
    const { assetPairId } = getState().spotCreateOrder
    dispatch(openSideForm(pair, 'edit'))
    return () => {
      dispatch(leaveSideForm(pair, 'edit'))
      // The screen below is in front before this one has gone, and a ticket there has made its market the current one.
      const isCurrent =
        assetPairIdSelector(getState()) === pair && !futuresCreateOrderActiveInstrumentSelector(getState())
      if (assetPairId && isCurrent) dispatch(setOrderFormAssetPairId(assetPairId))
    }
  }, [dispatch, getState, pair])
}

/** Loads an open order into the form of its pair, and tells what the user makes of it. */
export const useEditOrderValues = (order?: OrderWithAssets | null) => {
  const dispatch = useDispatch()
  const decimals = useParameterizedSelector(getValueDecimals, order ?? DECIMAL_PLACES)
  const loaded = order ? readOrder(order, decimals) : undefined
  const form = order && loaded && toForm(order, loaded)

  // The check against slips of the finger reads the book when the user is done.
  const { base, quote } = order ?? {}
  useEffect(
    () => (base && quote ? orderBookService.subscribeBook({ base, quote }, {}, ignoreBook) : undefined),
    [base, quote],
  )

  const pair = order && getPairId(order)
  useOwnForm(pair)
  const load = useEffectEvent(() => {
    if (!order || !form) return
    dispatch(setOrderFormAssetPairId(getPairId(order)))
    dispatch(setOrderFormState(getPairId(order), form))
  })
  // A record may come anew with the same values, and must not undo what the user has typed.
  const key = form && JSON.stringify(omitMoving(order, form))
  useEffect(() => {
    if (key) load()
  }, [key, pair])

  const current = {
    amount: useSelector(amountSelector),
    price: useSelector(priceSelector),
    price2: useSelector(price2Selector),
    total: useSelector(totalSelector),
    displayVolume: useSelector(displayVolumeSelector),
    trailingStopMaxDeviation: useSelector(trailingStopMaxDeviationSelector),
  }
  const trailingStopUnit = useSelector(trailingStopDeviationUnitSelector)
  const isSame =
    !!order &&
    !!loaded &&
    trailingStopUnit === (order.trailingUnit ?? trailingStopUnit) &&
    (Object.keys(omitMoving(order, current)) as (keyof typeof current)[]).every(field =>
      isNumberValueEq(current[field], loaded[field]),
    )
  return { ...current, trailingStopUnit, postOnly: order?.flags.postOnly ?? false, isEdited: !isSame }
}
