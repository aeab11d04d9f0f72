import { useSelector } from 'react-redux'
import { orderTypeSelector } from '@veltra/order-form/draft/selectors'
import { useInlineErrors } from '@veltra/order-form/inputs'
import { PriceInputsView } from './PriceInputsView'

interface PriceInputsProps {
  base: string
  quote: string
  /** An order that is open already is not sized anew. */
  isEditing?: boolean
}

/** At which price the order trades, and how much. */
export const PriceInputs = (props: PriceInputsProps) => (
  <PriceInputsView
    {...props}
    orderType={useSelector(orderTypeSelector)}
    errors={useInlineErrors(props.base + props.quote)}
  />
)
