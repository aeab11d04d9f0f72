import { useDispatch, useSelector } from 'react-redux'
import { deletePayPalAccount } from '@veltra/funding/payPal/actions'
import {
  firstActivePayPalAccountSelector,
  payPalDepositAddressSelector,
} from '@veltra/funding/payPal/selectors'
import { DebugRow } from './DebugRow'
import { Group } from './Group'

export const PayPalValues = () => {
  const dispatch = useDispatch()
  const account = useSelector(firstActivePayPalAccountSelector)
  const method = useSelector(payPalDepositAddressSelector)
  if (!account || !method) return null
  const unlink = () =>
    dispatch(
      deletePayPalAccount({
        body: { method: 'PayPal', asset: method.asset },
        account_id: account.account_id,
      }),
    )
  return (
    <Group title="PayPal">
      <DebugRow label={account.name} value={{ text: 'Unlink', onPress: unlink }} />
    </Group>
  )
}
