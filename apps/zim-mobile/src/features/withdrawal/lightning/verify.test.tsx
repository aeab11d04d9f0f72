import { act, screen } from '@testing-library/react'
import { expect, it } from 'vitest'
import { setWithdrawalAddresses } from '@veltra/funding/withdrawals/actions'
import { getCurrentRoute } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import { renderScreen } from '../../../testing'
import { WithdrawalBitcoinLightningVerify } from './WithdrawalBitcoinLightningVerify'

it('goes on to the review with the whole amount once the mail is answered', async () => {
  const waiting = { id: 'Invoice', asset: 'XBT', info: { address: 'lnbc1' }, needs_verification: true }
  const params = { addressId: 'Invoice', amount: '0.0000001' }
  const { store } = renderScreen(
    { screen: WithdrawalBitcoinLightningVerify, name: Routes.BitcoinLightningVerifyAddress, params },
    setWithdrawalAddresses({ XBT: [waiting] }),
  )
  await screen.findByText('Confirm your payment')
  const verified = { ...waiting, needs_verification: false }
  await act(async () => void store.dispatch(setWithdrawalAddresses({ XBT: [verified] })))
  expect(getCurrentRoute()).toMatchObject({
    name: Routes.WithdrawalConfirmation,
    params: { address: verified, amount: '0.0000001' },
  })
})
