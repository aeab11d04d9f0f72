import { OrderInput } from './OrderInput'
import type { TextInputProps } from '@veltra/design/input'

export interface PriceFieldProps extends TextInputProps {
  quote: string
  i18nKey: string
}

/** The limit price; of an order that waits for a trigger, the trigger's. */
export const PriceOrderInput = ({ quote, ...props }: PriceFieldProps) => (
  <OrderInput field="price" asset={quote} {...props} />
)

/** The limit price of an order that has a trigger as well. */
export const Price2OrderInput = ({ quote, ...props }: PriceFieldProps) => (
  <OrderInput field="price2" asset={quote} {...props} />
)
