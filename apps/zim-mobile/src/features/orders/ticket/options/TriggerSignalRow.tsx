import { useTranslation } from 'react-i18next'
import { useDispatch, useSelector } from 'react-redux'
import { setTriggerType } from '@veltra/order-form/draft/actions'
import { assetPairIdSelector, triggerTypeSelector } from '@veltra/order-form/draft/selectors'
import { MenuOptionView } from '@veltra/order-form/rows/MenuOptionView'
import { TOOLTIP } from './tooltip'

interface TriggerSignalRowProps {
  /** Keys of the texts. */
  label?: string
  tooltip?: string
}

/** Which price sets the order off. */
export const TriggerSignalRow = ({
  label = 'CreateTrade.triggerSignal',
  tooltip = 'CreateTrade.tooltip.triggerSignal',
}: TriggerSignalRowProps) => {
  const { t } = useTranslation()
  const dispatch = useDispatch()
  const pair = useSelector(assetPairIdSelector)
  return (
    <MenuOptionView
      label={label}
      tooltip={tooltip}
      {...TOOLTIP}
      items={(['last', 'index'] as const).map(id => ({ id, label: t(`CreateTrade.trigger-price.${id}`) }))}
      value={useSelector(triggerTypeSelector) ?? 'last'}
      onChange={next => dispatch(setTriggerType(pair, next))}
    />
  )
}
