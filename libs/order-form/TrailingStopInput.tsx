import { useTranslation } from 'react-i18next'
import { useDispatch, useSelector } from 'react-redux'
import { View } from 'react-native'
import type { UnknownAction } from 'redux'
import type { TrailingUnit } from '@veltra/api/enumerations'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { Group } from '@veltra/design/group'
import { TextInput, type TextInputProps } from '@veltra/design/input'
import { SegmentedControl } from '@veltra/design/segmented-control'
import type { NumberValue } from '@veltra/framework/NumberValue'
import type { RootState } from '@veltra/framework/state'
import { PERCENT_DECIMALS } from './amounts'
import { toNumberValue, useInlineErrors, useLocaleNumberValueInput, useMarketPrice } from './inputs'
import { OrderFormInputError } from './OrderFormInputError'

interface TrailingStop {
  trailingStopMaxDeviation: NumberValue | null
  trailingStopDeviationUnit: TrailingUnit
}

export interface TrailingStopInputProps extends TextInputProps {
  base: string
  quote: string
  selector: (state: RootState) => TrailingStop
  setValue: (deviation: NumberValue | null) => UnknownAction
  setUnit: (unit: TrailingUnit) => UnknownAction
  /** Of a distance in the quote asset. */
  decimals: number
  errorKey: 'trailingStop' | 'closeTrailingStop'
  hasError?: boolean
  isFutures?: boolean
}

/** How far a trailing stop stays behind the market, in per cent or in the quote asset. */
export const TrailingStopInput = ({
  base,
  quote,
  selector,
  setValue,
  setUnit,
  decimals,
  errorKey,
  hasError = false,
  isFutures = false,
  ...props
}: TrailingStopInputProps) => {
  const { t } = useTranslation()
  const dispatch = useDispatch()
  const { trailingStopMaxDeviation, trailingStopDeviationUnit: unit } = useSelector(selector)
  const errors = useInlineErrors(base + quote)[errorKey]
  const isClosing = errorKey === 'closeTrailingStop'
  // The order has no price of its own, yet its total and the limits of its distance need one.
  useMarketPrice(base, quote, !isClosing && !isFutures)
  const [text, onChange] = useLocaleNumberValueInput(
    trailingStopMaxDeviation,
    next => dispatch(setValue(toNumberValue(next))),
    unit === 'percent' ? PERCENT_DECIMALS : decimals,
  )

  const input = (
    <TextInput
      testID="TrailingStopInput"
      label={t('CreateTrade.trailingStop.offset')}
      value={text}
      onChange={onChange}
      keyboardType="decimal-pad"
      error={!!errors || hasError}
      addon={
        <View style={UNITS}>
          <SegmentedControl<TrailingUnit>
            size="sm"
            items={[
              { id: 'percent', label: '%', tone: 'primary' },
              { id: 'quote_currency', label: getCommonAssetName(quote), tone: 'primary' },
            ]}
            value={unit}
            onChange={next => dispatch(setUnit(next))}
            accessibilityLabel={t('CreateTrade.trailingStop.unit')}
          />
        </View>
      }
      {...props}
    />
  )
  return isClosing ? (
    <Group allowed={[OrderFormInputError]}>
      {input}
      {errors?.map(error => (
        <OrderFormInputError key={error} error={error} />
      ))}
    </Group>
  ) : (
    input
  )
}

/** Each half has room for a code like USDC, also in large letters. */
const UNITS = { width: 148 }
