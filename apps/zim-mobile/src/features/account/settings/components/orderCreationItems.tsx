import { useTranslation } from 'react-i18next'
import { useDispatch, useSelector } from 'react-redux'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { Switch } from '@veltra/design/switch'
import { setPersistOrderFormDetails, setSkipOrderConfirmation } from '@veltra/order-form/draft/actions'
import {
  persistOrderFormDetailsSelector,
  skipOrderConfirmationSelector,
} from '@veltra/order-form/draft/selectors'
import { AccountSectionItem } from '@veltra/user-account/rows/AccountSectionItem'

const CHOICES = {
  persistOrderFormDetails: {
    select: persistOrderFormDetailsSelector,
    set: setPersistOrderFormDetails,
    event: 'Persist Order Form Details',
  },
  skipOrderConfirmation: {
    select: skipOrderConfirmationSelector,
    set: setSkipOrderConfirmation,
    event: 'Skip Order Confirmation',
  },
}

const ChoiceItem = ({ name }: { name: keyof typeof CHOICES }) => {
  const { t } = useTranslation()
  const dispatch = useDispatch()
  const { select, set, event } = CHOICES[name]
  const isActive = useSelector(select)
  const change = (next: boolean) => {
    trackEvent(`${event} ${next ? 'Enabled' : 'Disabled'}`)
    dispatch(set(next))
  }
  return (
    <AccountSectionItem
      title={t(`Account.orderCreation.${name}.label`)}
      right={
        <Switch
          selected={isActive}
          onChange={change}
          accessibilityLabel={t(`Account.orderCreation.${name}.${isActive ? 'disable' : 'enable'}`)}
        />
      }
    />
  )
}

/** Order forms stay filled in after their order and a visit to their market. */
export const PersistOrderFormDetailsSwitchSectionItem = () => <ChoiceItem name="persistOrderFormDetails" />

/** Orders go out without a review. */
export const SkipOrderConfirmationSwitchSectionItem = () => <ChoiceItem name="skipOrderConfirmation" />
