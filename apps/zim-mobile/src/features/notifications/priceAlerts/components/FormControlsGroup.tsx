import { useTranslation } from 'react-i18next'
import { Keyboard } from 'react-native'
import { useDispatch, useSelector } from 'react-redux'
import { Button } from '@veltra/design/button'
import { DropdownButton } from '@veltra/design/dropdown-button'
import { Group } from '@veltra/design/group'
import { Check } from '@veltra/design/icons/Check'
import type { NumberValue } from '@veltra/framework/NumberValue'
import type { AlertMarket, AlertPredicate } from '@veltra/notifications/priceAlerts/actions'
import { setAlertForm } from '@veltra/notifications/priceAlerts/formActions'
import { panelPredicateSelector } from '@veltra/notifications/priceAlerts/formSelectors'
import { isAndroid } from '@veltra/platform/os'
import { useAlertPrice } from '../hooks/useAlertPrice'
import { DisabledPermissionsBanner } from './DisabledPermissionsBanner'
import { PriceInput } from './PriceInput'

const PREDICATES: readonly AlertPredicate[] = ['gt', 'ge', 'le', 'lt']

interface FormControlsGroupProps {
  market: AlertMarket
  /** Of the texts. */
  mode: 'create' | 'edit'
  /** The price comes from the market. */
  startsAtMarket: boolean
  isLoading: boolean
  isSuccess: boolean
  onSubmit: (price: NumberValue) => void
}

/** What sets an alert off. */
export const FormControlsGroup = ({
  market,
  mode,
  startsAtMarket,
  isLoading,
  isSuccess,
  onSubmit,
}: FormControlsGroupProps) => {
  const { t } = useTranslation()
  const dispatch = useDispatch()
  const predicate = useSelector(panelPredicateSelector)
  const alertPrice = useAlertPrice(market, startsAtMarket)
  const { price, restore, isValid } = alertPrice
  /** The panel closes once the alert is there, and would take along what was typed meanwhile. */
  const isSent = isLoading || isSuccess
  return (
    <>
      <Group allowed={[PriceInput]}>
        <DropdownButton
          size="xl"
          testID="alertSelector"
          items={PREDICATES.map(id => ({ id, label: t(`priceAlerts.create.options.${id}`) }))}
          value={predicate}
          onChange={next => dispatch(setAlertForm({ predicate: next }))}
          disabled={isSent}
          onShow={isAndroid ? Keyboard.dismiss : undefined}
        />
        <PriceInput alertPrice={alertPrice} readOnly={isSent} />
      </Group>
      <DisabledPermissionsBanner spacingTop={5} />
      <Button
        spacingTop={5}
        text={t(`priceAlerts.${mode}.${isSuccess ? 'buttonSuccess' : 'button'}`)}
        iconLeft={isSuccess ? Check : undefined}
        tone={isSuccess ? 'positive' : 'primary'}
        loading={isLoading}
        disabled={!isValid || isSuccess}
        // What is sent has to be seen: an emptied field shows its price again first.
        onPress={() => (price ? onSubmit(price) : restore())}
      />
    </>
  )
}
