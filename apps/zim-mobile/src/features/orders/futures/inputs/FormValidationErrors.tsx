import { isEqual } from 'es-toolkit/predicate'
import { useEffect, useMemo, useRef } from 'react'
import { useTranslation } from 'react-i18next'
import { useSelector, useStore } from 'react-redux'
import { getCommonAssetName } from '@veltra/api/assetNames'
import type { NumericValue } from '@veltra/app-shared/formatting/writeDecimal'
import { AssetPriceFormatter } from '@veltra/market-data/formatting/selectors'
import { trackEvent } from '@veltra/app-shared/tracking'
import { Group } from '@veltra/design/group'
import type { GroupPosition } from '@veltra/design/groupPosition'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { NumberValue } from '@veltra/framework/NumberValue'
import type { RootState } from '@veltra/framework/state'
import { activeFuturesCreateOrderMaxOrderSizeSelector } from '@veltra/futures/orderForm/selectors'
import { cutSize } from '@veltra/futures/orderForm/sizes'
import { isNumberValueEq } from '@veltra/order-form/amounts'
import { OrderFormInputError } from '@veltra/order-form/OrderFormInputError'
import { useAmountFormatter } from '@veltra/order-form/useAmountFormatter'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import { getFormErrors, type FormError, type OrderLimit } from '../formErrors'
import { getForm, getOrderDecimals } from '../forms'
import { useFuturesOrderPriceTotal } from '../hooks/useFuturesOrderPriceTotal'
import { getLastPrice, recheckForm } from '../submission'
import type { EditingProps, PairProps } from '../types'

/** Counts what users stumble over: all that is shown, whenever something else is. */
const useErrorTracking = (errors: readonly FormError[]) => {
  const reported = useRef<readonly string[]>([])
  const report = useEffectEvent(() => {
    const ids = errors.map(({ id }) => id).toSorted()
    if (isEqual(ids, reported.current)) return
    reported.current = ids
    errors.forEach(({ id }) => trackEvent(id))
  })
  const shown = errors.map(({ id }) => id).join()
  useEffect(() => report(), [shown])
}

/** An error goes once the user has corrected the form, or the account can trade more. */
const useRecheck = (isEditing = false) => {
  const store = useStore<RootState>()
  const select = getForm(isEditing)
  const form = useSelector<RootState, unknown>(select.form)
  const maxSize = useSelector(select.maxSize)
  useEffect(() => recheckForm(store, isEditing), [store, isEditing, form, maxSize])
}

/** As it was when the trigger was checked or typed: a text that follows the market would be read out all the time. */
const useCheckedPrice = (isEditing = false) => {
  // Compiled, it would read the price once and for all.
  'use no memo'
  const store = useStore<RootState>()
  const select = getForm(isEditing)
  const flags = useSelector(select.flags)
  const stopPrice = useSelector(select.stopPrice, isNumberValueEq)
  return useMemo(
    () => ({ flags, stopPrice, price: getLastPrice(store.getState(), isEditing) }),
    [flags, stopPrice, store, isEditing],
  ).price
}

interface FormValidationErrorsProps extends EditingProps, PairProps {
  /** Given by the group around. */
  groupPosition?: GroupPosition
}

/** Says what is wrong with the fields above. */
export const FormValidationErrors = ({ base, quote, isEditing }: FormValidationErrorsProps) => {
  const { t } = useTranslation()
  const form = getForm(isEditing)
  const flags = useSelector(form.flags)
  const focusedControl = useSelector(form.focusedControl)
  const orderType = useSelector(form.orderType)
  const minSize = useSelector(form.minSize)
  const maxSize = useSelector(activeFuturesCreateOrderMaxOrderSizeSelector) ?? 0
  const { priceDecimals, quantityDecimals, volumeInQuoteDecimals } = getOrderDecimals(
    useSelector(form.instrument),
  )
  const { effectivePrice } = useFuturesOrderPriceTotal(false, undefined, isEditing)
  const sizeFormatter = useAmountFormatter(base)
  const formatter = useParameterizedSelector(AssetPriceFormatter, {
    base,
    quote,
    numDecimals: volumeInQuoteDecimals,
  })
  const priceFormatter = useParameterizedSelector(AssetPriceFormatter, {
    base,
    quote,
    numDecimals: priceDecimals,
  })
  const checkedPrice = useCheckedPrice(isEditing)

  const minTotal = new NumberValue(`1e${-priceDecimals}`)
  const largestSize = cutSize(maxSize, quantityDecimals)
  const errors = getFormErrors({
    flags,
    focusedControl,
    orderType,
    isTotalEnough: minTotal.lte((effectivePrice ?? new NumberValue(0)).multiply(minSize)),
  })
  useErrorTracking(errors)
  useRecheck(isEditing)

  // A total may buy too little, too, so the size says what it counts.
  const writeSize = (size: NumericValue) => `${sizeFormatter.format(size)} ${getCommonAssetName(base)}`
  const limits: Readonly<Record<OrderLimit, () => string>> = {
    minSize: () => writeSize(minSize),
    minTotal: () => formatter.format(minTotal),
    maxSize: () => writeSize(largestSize),
    maxTotal: () => formatter.format((effectivePrice ?? new NumberValue(0)).multiply(maxSize)),
    marketPrice: () => priceFormatter.format(checkedPrice ?? 0),
  }
  const explain = ({ text, limit }: FormError) =>
    largestSize.isZero() && (limit === 'maxSize' || limit === 'maxTotal')
      ? t('API_ERROR.ORDER.INSUFFICIENT_MARGIN')
      : t(`CreateFuturesTrade.validation.${text}`, { value: limit && limits[limit]() })
  if (errors.length === 0) return null
  return (
    <Group allowed={[OrderFormInputError]} testID="FormValidationErrorsContainer">
      {errors.map(error => (
        <OrderFormInputError key={error.id} testID={error.id} error={explain(error)} />
      ))}
    </Group>
  )
}
