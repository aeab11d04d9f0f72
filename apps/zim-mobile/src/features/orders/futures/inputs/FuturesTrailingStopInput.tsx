import { useSelector } from 'react-redux'
import { createSelector } from 'reselect'
import type { TextInputProps } from '@veltra/design/input'
import { NumberValue } from '@veltra/framework/NumberValue'
import type { RootState } from '@veltra/framework/state'
import { TrailingStopInput } from '@veltra/order-form/TrailingStopInput'
import { getForm, getOrderDecimals } from '../forms'
import type { EditingProps, PairProps } from '../types'

const createTrailingStopSelector = (isEditing: boolean) => {
  const form = getForm(isEditing)
  return createSelector(
    [(state: RootState) => form.form(state)?.trailingStopMaxDeviation, form.trailingUnit],
    (deviation, trailingStopDeviationUnit) => ({
      // What was emptied is missing from the order, and stays empty when it is drawn anew.
      trailingStopMaxDeviation: deviation ? new NumberValue(deviation) : null,
      trailingStopDeviationUnit,
    }),
  )
}
const createdTrailingStopSelector = createTrailingStopSelector(false)
const editedTrailingStopSelector = createTrailingStopSelector(true)

/** How far the order stays behind the market. */
export const FuturesTrailingStopInput = ({
  isEditing = false,
  ...props
}: TextInputProps & EditingProps & PairProps) => {
  const form = getForm(isEditing)
  const id = useSelector(form.id) ?? ''
  return (
    <TrailingStopInput
      {...props}
      selector={isEditing ? editedTrailingStopSelector : createdTrailingStopSelector}
      setValue={deviation => form.setTrailingDeviation(id, deviation)}
      setUnit={unit => form.setTrailingUnit(id, unit)}
      decimals={getOrderDecimals(useSelector(form.instrument)).priceDecimals}
      errorKey="trailingStop"
      hasError={useSelector(form.hasTrailingFlag)}
      isFutures
    />
  )
}
