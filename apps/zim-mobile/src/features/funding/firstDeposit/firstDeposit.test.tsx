import { fireEvent, screen } from '@testing-library/react'
import { expect, it } from 'vitest'
import { updateFirstTimeSignInFlow } from '@veltra/app-shared/appState/actions'
import { changeSession } from '@veltra/framework/session'
import { setDepositMethods } from '@veltra/funding/deposits/actions'
import { INTERAC_E_TRANSFER_METHOD_NAME } from '@veltra/funding/methodNames'
import { getCurrentRoute } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import { renderScreen } from '../../../testing'
import { FundNewVerifiedAccount } from './FundNewVerifiedAccount'

it('offers the user’s own currency where money can come without a transfer by hand', () => {
  const { unmount } = renderScreen(FundNewVerifiedAccount)
  expect(screen.getByText('Deposit money')).toBeTruthy()
  unmount()

  const interac = { name: INTERAC_E_TRANSFER_METHOD_NAME, asset: 'CAD' }
  renderScreen(FundNewVerifiedAccount, setDepositMethods({ CAD: [interac] }))
  expect(screen.queryByText('Deposit money')).toBeNull()
  expect(screen.getByText('Use another currency')).toBeTruthy()
  fireEvent.click(screen.getByText('Deposit CAD'))
  expect(getCurrentRoute()).toMatchObject({ name: Routes.DepositInputView, params: { assetId: 'CAD' } })
})

it('ends the steps of the first sign-in when it goes away, but for those of the next user', () => {
  const end = updateFirstTimeSignInFlow('end')
  const first = renderScreen(FundNewVerifiedAccount)
  expect(first.dispatched).not.toContainEqual(end)
  first.unmount()
  expect(first.dispatched).toContainEqual(end)

  const last = renderScreen(FundNewVerifiedAccount)
  changeSession()
  last.unmount()
  expect(last.dispatched).not.toContainEqual(end)
})
