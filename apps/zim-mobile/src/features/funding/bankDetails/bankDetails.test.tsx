import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import {
  activateDepositRequest,
  getDepositAddresses,
  getDepositMethods,
  getDepositsLimits,
} from '@veltra/api/operations/deposits'
import type { DepositMethod } from '@veltra/api/operations/fundingRecords'
import type { Asset } from '@veltra/api/operations/marketRecords'
import { setAuthenticated, setCsrfAuth } from '@veltra/authentication/auth'
import { setDepositMethods } from '@veltra/funding/deposits/actions'
import { FundingProvider } from '@veltra/funding/sdk/FundingProvider'
import { setFundingSDKState } from '@veltra/funding/sdk/useFundingSDKStateSetter'
import { setAssets } from '@veltra/market-data/assets/actions'
import { shareText } from '@veltra/platform/share'
import { renderScreen } from '../../../testing'
import { DetailRows } from './components/DetailRows'
import { BankDetails } from './screens/BankDetails'

vi.mock('@veltra/api/operations/account', { spy: true })
vi.mock('@veltra/api/operations/deposits', { spy: true })
vi.mock('@veltra/api/operations/withdrawals', { spy: true })
vi.mock('@veltra/platform/share', { spy: true })

const answer = (result: unknown) => ({ data: { result } }) as never

const ASSETS = ['EUR', 'GBP'].map(asset => ({ asset, name: asset, virtual: false })) as Asset[]
const SEPA: DepositMethod = { name: 'SEPA', asset: 'EUR', information: [{ address: '' }] }
const FPS: DepositMethod = { name: 'Banking Circle (FPS)', asset: 'GBP', needs_activation: true }

const IBAN = 'IE64IRCE92050112345678'
const ACCOUNTS: Record<string, object> = {
  SEPA: { reference: 'AB12', bank: { iban: IBAN } },
  'Banking Circle (FPS)': { bank: { sort: '04 00 04', account: '00123456' } },
}

const methods: Record<string, DepositMethod[]> = {}
let openAccounts: string[] = []

beforeEach(() => {
  Object.assign(methods, { EUR: [SEPA], GBP: [FPS] })
  openAccounts = ['SEPA']
  vi.mocked(activateDepositRequest).mockReset()
  vi.mocked(getDepositsLimits).mockResolvedValue(answer({}))
  vi.mocked(getDepositMethods).mockImplementation(async args =>
    answer(methods[args?.query?.asset ?? ''] ?? []),
  )
  vi.mocked(getDepositAddresses).mockImplementation(async ({ query }) =>
    answer(openAccounts.includes(query.method) ? [{ information: [ACCOUNTS[query.method]] }] : []),
  )
})
afterEach(() => void vi.useRealTimers())

const open = (assetId: string) =>
  renderScreen(
    {
      screen: () => (
        <>
          <BankDetails />
          <FundingProvider />
        </>
      ),
      params: { assetId },
    },
    setAssets(ASSETS, 'currency'),
    setCsrfAuth('token'),
    setAuthenticated(true),
    setDepositMethods({ EUR: [SEPA], GBP: [FPS] }),
  )

it('never shows or shares the account of another currency, also when this one’s method is gone', async () => {
  const { unmount } = open('EUR')
  expect(await screen.findByText(IBAN)).toBeTruthy()
  unmount()

  delete methods.GBP
  open('GBP')
  expect(await screen.findByText('We couldn’t load this.')).toBeTruthy()
  expect(screen.queryByText(IBAN)).toBeNull()
  fireEvent.click(screen.getByText('Share'))
  expect(shareText).not.toHaveBeenCalled()
})

it('hides its account while another deposit has been chosen', async () => {
  open('EUR')
  await screen.findByText(IBAN)
  await act(async () => setFundingSDKState({ mode: 'deposit', asset: 'GBP', method: FPS.name }))
  expect(screen.queryByText(IBAN)).toBeNull()
  expect(screen.queryByText('04-00-04')).toBeNull()
  expect(activateDepositRequest).not.toHaveBeenCalled()
})

it('has an account opened once, and again only when the user asks', async () => {
  vi.mocked(activateDepositRequest).mockRejectedValueOnce(new Error('offline'))
  open('GBP')
  await screen.findByText('We couldn’t load this.')
  expect(activateDepositRequest).toHaveBeenCalledOnce()

  vi.mocked(activateDepositRequest).mockImplementation(async () => {
    openAccounts.push(FPS.name)
    return answer(null)
  })
  fireEvent.click(screen.getByText('Try again'))
  await waitFor(() => expect(screen.getByText('04-00-04')).toBeTruthy())
  expect(vi.mocked(activateDepositRequest).mock.lastCall?.[0]).toMatchObject({
    payload: { asset: 'GBP', method: FPS.name },
  })
})

it('waits for an account that has been opened until the exchange lists it', async () => {
  vi.useFakeTimers({ shouldAdvanceTime: true })
  vi.mocked(activateDepositRequest).mockResolvedValue(answer(null))
  open('GBP')
  await waitFor(() => expect(activateDepositRequest).toHaveBeenCalled())
  await act(() => vi.advanceTimersByTimeAsync(4000))
  expect(screen.queryByText('We couldn’t load this.')).toBeNull()
  openAccounts.push(FPS.name)
  await act(() => vi.advanceTimersByTimeAsync(1500))
  expect(screen.getByText('04-00-04')).toBeTruthy()
})

const MISCELLANEOUS = { account: '412345678', bsb: '802-985', ref: 'maya@bank' }
it.each([
  ['AUD', 'PayID', { name: 'Veltra', miscellaneous: MISCELLANEOUS }, 'Account number, BSB, PayID'],
  [
    'AUD',
    'Osko',
    { name: 'Veltra', miscellaneous: MISCELLANEOUS },
    'Account name, Account number, BSB, PayID',
  ],
  ['AUD', 'Osko', { reference: 'A', miscellaneous: { bsb: '802-985' } }, 'Reference, BSB'],
  [
    'JPY',
    'SBI',
    { bank: { bank_code: '0038', branch: 'Sakura', account: '0012345' } },
    'Bank code, Branch name, Account number',
  ],
  ['EUR', 'SEPA', { reference: 'A', bank: { bic: 'B', swift: 'S', iban: '' } }, 'Reference, SWIFT or BIC'],
  ['USD', 'BLINC', { address: 'B1', bank: { routing: '021' } }, 'Routing number, BLINC ID'],
])('lists what banks ask for: %s by %s', (assetId, method, details, titles) => {
  renderScreen(() => <DetailRows assetId={assetId} method={method} details={details} />)
  const copied = screen.getAllByLabelText(/^Copy: /).map(button => button.getAttribute('aria-label'))
  expect(copied).toEqual(titles.split(', ').map(title => `Copy: ${title}`))
})
