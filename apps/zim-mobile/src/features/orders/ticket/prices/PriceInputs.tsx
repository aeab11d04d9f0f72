import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import type { RootState } from '@veltra/framework/state'
import { orderFormSelector, tradeTypeSelector } from '@veltra/order-form/draft/selectors'
import { useInlineErrors } from '@veltra/order-form/inputs'
import { useHeldByOrders } from '@veltra/portfolio/balances/useHeldByOrders'
import { PriceInputsView } from './PriceInputsView'

interface PriceInputsProps {
  base: string
  quote: string
  /** An order that is open already is not sized anew. */
  isEditing?: boolean
}

/** Whoever owns enough has to hear why it isn't available. */
const useExplainedErrors = ({ base, quote, isEditing }: PriceInputsProps) => {
  const { t } = useTranslation()
  const errors = useInlineErrors(base + quote)
  const [asset, field] =
    useSelector(tradeTypeSelector) === 'buy' ? [quote, 'total' as const] : [base, 'amount' as const]
  const held = useHeldByOrders(asset)
  const told = errors[field] ?? []
  if (isEditing || !held || !told.includes(t('CreateTrade.inlineErrors.amount.overBalance'))) return errors
  return { ...errors, [field]: [...told, held] }
}

/** At which price the order trades, and how much. */
export const PriceInputs = (props: PriceInputsProps) => {
  const pair = props.base + props.quote
  // Also while the current form is still that of another market: one at market would price the wrong draft.
  const orderType = useSelector((state: RootState) => orderFormSelector(state, { pair }).orderType)
  return <PriceInputsView {...props} orderType={orderType} errors={useExplainedErrors(props)} />
}
