import { useRef, type ComponentType } from 'react'
import { useSelector } from 'react-redux'
import { Group } from '@veltra/design/group'
import type { TextInputProps } from '@veltra/design/input'
import type { InputRef } from '@veltra/design/input/useFieldText'
import type { FuturesOrderType } from '@veltra/futures/symbols/records'
import { getForm } from '../forms'
import type { EditingProps, PairProps } from '../types'
import { AmountSlider } from './AmountSlider'
import { BestBidBestAskButtons } from './BestBidBestAskButtons'
import { FormValidationErrors } from './FormValidationErrors'
import { FuturesTrailingStopInput } from './FuturesTrailingStopInput'
import { LimitPriceInput } from './LimitPriceInput'
import { MarketOrderInput } from './MarketOrderInput'
import { SizeInput } from './SizeInput'
import { StopPriceInput } from './StopPriceInput'
import { TotalInput } from './TotalInput'

type PriceInput = ComponentType<TextInputProps & EditingProps & PairProps>

const LimitInputWithMarketPrices: PriceInput = props => (
  <LimitPriceInput {...props} addon={<BestBidBestAskButtons isEditing={props.isEditing} />} />
)

/** By the order type: the fields of its prices, side by side. */
const PRICE_INPUTS: Readonly<Record<FuturesOrderType, readonly PriceInput[]>> = {
  market: [MarketOrderInput],
  limit: [LimitInputWithMarketPrices],
  'stop-loss': [StopPriceInput],
  'take-profit': [StopPriceInput],
  'stop-loss-limit': [StopPriceInput, LimitPriceInput],
  'take-profit-limit': [StopPriceInput, LimitPriceInput],
  'trailing-stop': [FuturesTrailingStopInput],
}

const SLIDER_TYPES: readonly (FuturesOrderType | undefined)[] = ['market', 'limit', 'trailing-stop']

/** The fields for the prices, the size and the total of an order, with what is wrong with them. */
export const PriceInputs = ({ isEditing = false, ...pair }: EditingProps & PairProps) => {
  const form = getForm(isEditing)
  const orderType = useSelector(form.orderType)
  const hasFlags = useSelector(form.hasFlags)
  const amountRef = useRef<InputRef>(null)
  const totalRef = useRef<InputRef>(null)
  const inputs = orderType ? PRICE_INPUTS[orderType] : []

  return (
    <>
      <Group testID="FuturesPriceInputs" allowed={[hasFlags && FormValidationErrors]}>
        {inputs.length > 0 && (
          <Group.Horizontal allowed={inputs}>
            {inputs.map((Input, index) => (
              <Input key={index} {...pair} isEditing={isEditing} />
            ))}
          </Group.Horizontal>
        )}
        <Group.Horizontal allowed={[SizeInput, TotalInput]}>
          <SizeInput ref={amountRef} base={pair.base} isEditing={isEditing} />
          <TotalInput ref={totalRef} {...pair} isEditing={isEditing} />
        </Group.Horizontal>
        <FormValidationErrors {...pair} isEditing={isEditing} />
      </Group>
      {!isEditing && SLIDER_TYPES.includes(orderType) && (
        <AmountSlider amountRef={amountRef} totalRef={totalRef} />
      )}
    </>
  )
}
