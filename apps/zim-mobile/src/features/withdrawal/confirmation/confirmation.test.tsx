import { act, screen, waitFor } from '@testing-library/react'
import { expect, it } from 'vitest'
import { setWithdrawalAddresses } from '@veltra/funding/withdrawals/actions'
import { getCurrentRoute } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import { renderScreen } from '../../../testing'

const createAddress = (address: string) => ({ id: 'Cold wallet', asset: 'XBT', info: { address } })

it('closes the review once the name of its address stands for another one', async () => {
  const address = createAddress('bc1qold')
  const params = { assetId: 'XBT', amount: '0.01', address }
  const { store } = renderScreen(
    { name: Routes.WithdrawalConfirmation, params },
    setWithdrawalAddresses({ XBT: [createAddress('bc1qold')] }),
  )
  await screen.findAllByText('bc1qold', {}, { timeout: 5000 })
  expect(getCurrentRoute()?.name).toBe(Routes.WithdrawalConfirmation)
  act(() => void store.dispatch(setWithdrawalAddresses({ XBT: [createAddress('bc1qnew')] })))
  await waitFor(() => expect(getCurrentRoute()?.name).not.toBe(Routes.WithdrawalConfirmation))
})
