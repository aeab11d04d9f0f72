import { act, fireEvent, screen } from '@testing-library/react'
import { expect, it } from 'vitest'
import type { AccountSettings } from '@veltra/api/operations/accountRecords'
import type { DocumentsRecord } from '@veltra/api/operations/documents'
import type { DepositMethod } from '@veltra/api/operations/fundingRecords'
import type { Asset } from '@veltra/api/operations/marketRecords'
import { setVerificationFlowOrigin } from '@veltra/app-shared/appState/actions'
import type { Action } from '@veltra/framework/createAction'
import { addLoadingAction } from '@veltra/framework/loading'
import { setDepositAmount } from '@veltra/funding/depositDraft'
import { loadDepositLimits, setDepositLimits, setDepositMethods } from '@veltra/funding/deposits/actions'
import { INTERAC_E_TRANSFER_METHOD_NAME } from '@veltra/funding/methodNames'
import { setWithdrawalMethods } from '@veltra/funding/withdrawals/actions'
import { setAssets } from '@veltra/market-data/assets/actions'
import { getCurrentRoute } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import { setDocuments } from '@veltra/onboarding/state/verificationActions'
import { setAccountProfile, setAccountSettings } from '@veltra/user-account/actions'
import { renderScreen } from '../../../testing'
import { SelectFundingMethod } from './screens/SelectFundingMethod'

const INTERAC: DepositMethod = {
  id: '23',
  name: INTERAC_E_TRANSFER_METHOD_NAME,
  asset: 'CAD',
  fee: '2',
  fee_percentage: '1.5',
  limits: { maximum: '3000' },
}
const EFT: DepositMethod = { id: '1', name: 'EFT', asset: 'CAD' }

const open = (type: 'deposit' | 'withdraw', amount = '0', ...more: readonly Action[]) =>
  renderScreen(
    { screen: SelectFundingMethod, params: { assetId: 'CAD', type } },
    setAssets([{ asset: 'CAD', name: 'Dollar', virtual: false, decimals: 2 } as Asset], 'currency'),
    setDepositMethods({ CAD: [INTERAC, EFT] }),
    setWithdrawalMethods({ CAD: [INTERAC] }),
    setDepositLimits('CAD', { limit: { asset: 'CAD', daily: '10000' }, used: { daily: '0' } }),
    setDepositAmount(amount),
    ...more,
  )

const readCards = () =>
  screen.getAllByText(/^(Interac e-Transfer|Wire transfer|Over the limit)$/).map(it => it.textContent)

it.each([
  ['deposit', '100', ['Interac e-Transfer', 'Wire transfer']],
  ['deposit', '5000', ['Wire transfer', 'Over the limit', 'Interac e-Transfer']],
  ['deposit', '20000', ['Over the limit', 'Interac e-Transfer', 'Wire transfer']],
  ['withdraw', '20000', ['Interac e-Transfer', 'Wire transfer']],
] as const)('sets apart what can’t take the amount: %s %s', (type, amount, cards) => {
  open(type, amount)
  expect(readCards()).toEqual(cards)
})

const createUser = (profile: object) => [
  setAccountProfile({ country: 'CA', ...profile }),
  setAccountSettings({} as AccountSettings),
  setDocuments({ documents_uploaded: [], documents_required: {} } as object as DocumentsRecord),
]

it('tells who isn’t verified how to get there, but lets everybody transfer money by hand', () => {
  const { unmount, store } = open('deposit')
  fireEvent.click(screen.getByText('Interac e-Transfer'))
  // It isn't known yet who that is.
  expect(getCurrentRoute()?.name).not.toBe(Routes.DepositMethodEmptyStateAdditionalVerificationPanel)
  act(() => createUser({ first_name: 'Remy' }).forEach(store.dispatch))
  expect(getCurrentRoute()).toMatchObject({
    name: Routes.DepositMethodEmptyStateAdditionalVerificationPanel,
    params: { depositMethod: 'Interac' },
  })
  unmount()
  open('deposit')
  fireEvent.click(screen.getByText('Wire transfer'))
  expect(getCurrentRoute()).toMatchObject({
    name: Routes.WireTransferInstructions,
    params: { assetId: 'CAD' },
  })
})

it('lets who hasn’t begun to verify begin at once', () => {
  const { dispatched } = open('deposit', '0', ...createUser({}))
  fireEvent.click(screen.getByText('Interac e-Transfer'))
  expect(dispatched).toContainEqual(setVerificationFlowOrigin('funding'))
  expect(getCurrentRoute()?.name).toBe(Routes.Onboarding)
})

it('takes money by bank and service also from who has still to send documents', () => {
  open('deposit', '0', ...createUser({ first_name: 'Remy', tier_bucket: 'express' }))
  fireEvent.click(screen.getByText('Interac e-Transfer'))
  expect(getCurrentRoute()?.name).toBe(Routes.Funding)
})

it('offers nothing until the limits are there', () => {
  renderScreen(
    { screen: SelectFundingMethod, params: { assetId: 'EUR', type: 'deposit' } },
    addLoadingAction(loadDepositLimits.type),
  )
  expect(screen.queryByText('Wire transfer')).toBeNull()
})
