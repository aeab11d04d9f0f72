/*
 * Shows an active alert as a PriceAlertItem with an options menu at its end. The id chosen in the
 * menu picks the function to run: one opens the alert form filled with the values of this alert,
 * the other dispatches the request to delete it.
 */
import { useTranslation } from 'react-i18next'
import { useDispatch } from 'react-redux'
import type { SpacingProps } from '@veltra/design/styleUtils'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { deleteActivePriceAlerts } from '../actions'
import type { FormattedPriceAlertItem } from '../priceAlertItem'
import { PriceAlertItem } from './PriceAlertItem'
import { PriceAlertItemOptionsButton } from './PriceAlertItemOptionsButton'

interface ActivePriceAlertItemProps extends SpacingProps {
  item: FormattedPriceAlertItem
}

/**
 * Defaults only: they are spread before the caller's spacing, which therefore wins.
 */
const SPACING: SpacingProps = { spacingTop: 3, spacingBottom: 2, spacingHorizontal: 5 }

/** An alert that hasn't gone off, to be edited or deleted. */
export const ActivePriceAlertItem = ({ item, ...spacingProps }: ActivePriceAlertItemProps) => {
  const { t } = useTranslation()
  const dispatch = useDispatch()
  const { navigate } = useNavigation()
  const choose = {
    // The pair goes along in exchange codes, such as "XBT/USD", and not as item.asset, which has
    // the common names.
    edit: () =>
      navigate(Routes.CreateAlertPanelInsideModal, {
        alertToEditId: item.id,
        isEditting: true,
        initialPrice: String(item.alertTriggerPrice),
        initialPredicate: item.predicate,
        initialAsset: `${item.base}/${item.quote}`,
        instrument: item.instrument,
      }),
    delete: () => dispatch(deleteActivePriceAlerts({ ids: [item.id] })),
  }
  // The literal ids let choose[id] type-check, so a new entry needs a function under the same id
  // in choose.
  const entries = [
    { id: 'edit' as const, label: t('Shared.edit') },
    { id: 'delete' as const, label: t('Shared.delete') },
  ]
  return (
    <PriceAlertItem
      {...SPACING}
      {...spacingProps}
      item={item}
      options={<PriceAlertItemOptionsButton items={entries} onChange={id => choose[id]()} />}
    />
  )
}
