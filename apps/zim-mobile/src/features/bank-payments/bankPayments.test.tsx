import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import { FlatList } from 'react-native'
import { beforeEach, expect, it, vi } from 'vitest'
import { API_CONNECTION_ERROR, API_GENERAL_PERMISSION_DENIED } from '@veltra/api/errorCodes'
import { trackingService } from '@veltra/app-shared/tracking'
import type { Action } from '@veltra/framework/createAction'
import { addLoadingAction, removeLoadingAction } from '@veltra/framework/loading'
import { changeSession } from '@veltra/framework/session'
import * as actions from '@veltra/funding/plaidEU/actions'
import { getCurrentRoute, navigationService } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import { showDialog } from '@veltra/platform/dialogs'
import { errorReporting } from '@veltra/platform/errorReporting'
import { openLink, type LinkExit, type LinkSuccess } from '@veltra/platform/plaidLink'
import { renderScreen } from '../../testing'
import { PlaidBankSelect } from './banks/PlaidBankSelect'
import { PlaidLoading } from './payment/PlaidLoading'
import { PlaidConfirmation } from './review/PlaidConfirmation'

vi.mock('@veltra/platform/dialogs', { spy: true })
vi.mock('@veltra/platform/plaidLink', { spy: true })
// The swipe measures its way, and nothing has a size here.
vi.mock('./review/PlaidConfirmationView', () => ({
  PlaidConfirmationView: ({ onConfirm }: { onConfirm: () => void }) => (
    <button onClick={onConfirm}>Confirm</button>
  ),
}))

const track = vi.spyOn(trackingService, 'trackEvent').mockResolvedValue()
const report = vi.spyOn(errorReporting, 'captureMessage')
beforeEach(() => void [track, report].forEach(spy => spy.mockClear()))

const PAYMENT = {
  assetId: 'EUR',
  amount: 75.5,
  institutionId: 'ins_1',
  institutionName: 'Harbour Savings',
  isSepaInstant: true,
}
const TOKEN = 'link-secret'

const review = (...actions: Action[]) =>
  renderScreen({ screen: PlaidConfirmation, name: Routes.PlaidConfirmation, params: PAYMENT }, ...actions)
const confirm = () => fireEvent.click(screen.getByRole('button'))

it('goes on to the bank with the token of this payment alone', async () => {
  const { store, dispatched, unmount } = review(actions.setPlaidLinkToken('of another payment'))
  confirm()
  expect(getCurrentRoute()?.name).toBe(Routes.PlaidConfirmation)
  expect(dispatched.at(-1)).toMatchObject({
    type: actions.loadPlaidLinkToken.type,
    payload: { amount: '75.5', asset: 'EUR', institution_id: 'ins_1', is_instant_sepa: true },
  })
  act(() => void store.dispatch(actions.setPlaidLinkToken(TOKEN)))
  await waitFor(() => expect(getCurrentRoute()).toMatchObject({ name: Routes.PlaidLoading, params: PAYMENT }))
  unmount()
  expect(dispatched).toContainEqual(actions.resetPlaidLinkToken())
})

it('says why a payment can’t start for who protects deposits by a code', async () => {
  const { store } = review()
  confirm()
  const error = actions.setError(actions.loadPlaidLinkToken.type, API_GENERAL_PERMISSION_DENIED)
  act(() => void store.dispatch(error))
  expect(showDialog).toHaveBeenCalledExactlyOnceWith(
    expect.objectContaining({ title: 'This payment can’t start' }),
  )
  expect(getCurrentRoute()?.name).toBe(Routes.PlaidConfirmation)
})

/** Opens Plaid, which ends as told. */
const pay = () => {
  let exit = (_exit: LinkExit) => {}
  let succeed = (_success: LinkSuccess) => {}
  vi.mocked(openLink).mockImplementation(async ({ onExit, onSuccess }) => {
    ;[exit, succeed] = [onExit, onSuccess]
  })
  const place = { screen: PlaidLoading, name: Routes.PlaidLoading, params: { ...PAYMENT, infoList: [] } }
  renderScreen(place, actions.setPlaidLinkToken(TOKEN))
  return {
    exit: (outcome: LinkExit) => exit(outcome),
    succeed: (outcome: LinkSuccess) => succeed(outcome),
  }
}
const metadata = { linkSessionId: 'session' }

it.each([
  ['canceled', null],
  ['canceled', { errorCode: '', errorType: '', errorMessage: '' }],
  ['bankConfirmation', { errorCode: 'INVALID_MFA' }],
  ['connection', { errorCode: 'INVALID_CREDENTIALS' }],
])('tells how a payment has failed, and nobody its token: %s %o', async (type, error) => {
  pay().exit({ error, metadata })
  await waitFor(() =>
    expect(getCurrentRoute()).toMatchObject({
      name: Routes.PlaidDepositError,
      params: { ...PAYMENT, type },
    }),
  )
  expect(report).toHaveBeenCalledOnce()
  expect(JSON.stringify([track.mock.calls, report.mock.calls])).not.toContain(TOKEN)
})

it('shows that a payment is done, also when its details lie above', async () => {
  const { succeed } = pay()
  const details = { assetId: 'EUR', formattedAmount: '€75.50', infoList: [] }
  act(() => navigationService.navigate(Routes.FiatDepositDetailsPanel, details))
  succeed({ metadata } as LinkSuccess)
  await waitFor(() => expect(getCurrentRoute()?.name).toBe(Routes.PlaidDepositSuccess))
})

it('leaves the next user alone with how it ended', async () => {
  const { exit } = pay()
  changeSession()
  exit({ metadata })
  await new Promise(resolve => setTimeout(resolve, 20))
  expect(getCurrentRoute()?.name).toBe(Routes.PlaidLoading)
  expect(report).not.toHaveBeenCalled()
})

it('shows at once that the fresh list of banks is empty', async () => {
  renderScreen(
    { screen: PlaidBankSelect, name: Routes.PlaidBankSelect, params: { assetId: 'EUR' } },
    actions.setPlaidInstitutions([], 1, true),
    actions.setPlaidInstitutionsLastFetchTimestamp(Date.now()),
  )
  await screen.findByText(/^We can’t find this bank/)
  fireEvent.click(screen.getByRole('button', { name: 'Make a bank transfer' }))
  expect(getCurrentRoute()?.name).toBe(Routes.WireTransferInstructions)
})

it('calls no bank missing while more of them are on their way, or couldn’t be loaded', async () => {
  const { store } = renderScreen(
    { screen: PlaidBankSelect, name: Routes.PlaidBankSelect, params: { assetId: 'EUR' } },
    actions.setPlaidInstitutions([{ institution_id: 'ins_1', name: 'Harbour Savings' }], 1, false),
  )
  act(() => void store.dispatch(addLoadingAction(actions.loadPlaidInstitutions.type)))
  fireEvent.change(await screen.findByPlaceholderText('Search banks'), { target: { value: 'Quarry' } })
  await screen.findByRole('progressbar')
  expect(screen.queryByText(/^We can’t find this bank/)).toBeNull()
  act(() => void store.dispatch(removeLoadingAction(actions.loadPlaidInstitutions.type)))
  await screen.findByText(/^We can’t find this bank/)
  act(() => void store.dispatch(actions.setError(actions.loadPlaidInstitutions.type, API_CONNECTION_ERROR)))
  await screen.findByText('We couldn’t load this.')
  expect(screen.queryByText(/^We can’t find this bank/)).toBeNull()
})

it('leaves users where they have scrolled to while the other banks arrive', async () => {
  const scroll = vi.spyOn(FlatList.prototype, 'scrollToOffset')
  const { type } = actions.loadPlaidInstitutions
  const page = (number: number, isLast = false) =>
    actions.setPlaidInstitutions([{ institution_id: `${number}`, name: `Bank ${number}` }], number, isLast)
  const { store } = renderScreen(
    { screen: PlaidBankSelect, name: Routes.PlaidBankSelect, params: { assetId: 'EUR' } },
    page(1),
    addLoadingAction(type),
  )
  for (const news of [[page(2)], [page(3, true), removeLoadingAction(type)]]) {
    act(() => news.forEach(action => store.dispatch(action)))
  }
  await screen.findByText('Bank 3')
  expect(scroll).not.toHaveBeenCalled()
})
