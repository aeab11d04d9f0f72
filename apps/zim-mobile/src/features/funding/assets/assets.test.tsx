import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import type { AccountSettings } from '@veltra/api/operations/accountRecords'
import type { Asset } from '@veltra/api/operations/marketRecords'
import { BalancesActions } from '@veltra/api/apiSlice'
import { getDepositMethods } from '@veltra/api/operations/deposits'
import { setAuthenticated, setCsrfAuth } from '@veltra/authentication/auth'
import {
  addLoadingAction,
  markLoadingDone,
  markLoadingFailed,
  removeLoadingAction,
} from '@veltra/framework/loading'
import {
  loadAllDepositMethods,
  setDepositMethods,
  setPayPalDepositMethod,
} from '@veltra/funding/deposits/actions'
import { getCurrentRoute } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import { setAssets } from '@veltra/market-data/assets/actions'
import { loadAccountProfile, setAccountProfile, setAccountSettings } from '@veltra/user-account/actions'
import { renderScreen } from '../../../testing'
import { CurrencySearch } from './CurrencySearch'
import { decideOnAsset, type Choice } from './decideOnAsset'
import { createAssetSearch, putUsualFirst } from './findAssets'
import type { FundableAsset } from './useCurrencySearchBalances'

vi.mock('@veltra/api/operations/deposits', { spy: true })

const NAMES = {
  SOL: 'Solana',
  ETH: 'Ethereum',
  XBT: 'Bitcoin',
  USDT: 'Tether USD',
  EUR: 'Euro',
  BCH: 'Bitcoin Cash',
}
const assets = Object.entries(NAMES).map(([symbol, name]) => ({ symbol, alt: symbol, name }) as FundableAsset)

it.each([
  ['', ['EUR', 'USDT', 'XBT', 'ETH', 'SOL', 'BCH']],
  ['BTC', ['XBT']],
  ['etherium', ['ETH']],
  [' solona ', ['SOL']],
  ['bitcoin', ['XBT', 'BCH']],
  ['nothing', []],
])('finds by “%s”, what most come for first: %o', (text, found) => {
  const symbols = putUsualFirst(createAssetSearch(assets)(text), 'EUR').map(({ symbol }) => symbol)
  expect(symbols).toEqual(found)
})

const VERIFIED: Choice = {
  type: 'deposit',
  isFiat: false,
  hasNativeOnboarding: true,
  hasNewExpressLimits: false,
  isStarter: false,
  isExpress: false,
  isVerified: true,
  isTfaWarningDue: true,
}
const EXPRESS = { isExpress: true, isVerified: false }

it.each<[Partial<Choice>, outcome: string, isCounted?: boolean]>([
  [{}, 'start'],
  [{ type: 'withdraw' }, 'advise a second factor'],
  [{ type: 'withdraw', isTfaWarningDue: false }, 'start'],
  [{ isVerified: false }, 'verify for deposits', false],
  [{ isVerified: false, hasNativeOnboarding: false }, 'start'],
  [{ isStarter: true, type: 'withdraw' }, 'start'],
  [{ isStarter: true, isFiat: true }, 'verify for withdrawals'],
  [{ ...EXPRESS }, 'verify for deposits', false],
  [{ ...EXPRESS, hasNewExpressLimits: true }, 'start'],
  [{ ...EXPRESS, isFiat: true, type: 'withdraw' }, 'start'],
  [{ ...EXPRESS, isFiat: true, type: 'withdraw', hasNewExpressLimits: true }, 'advise a second factor'],
  [{ ...EXPRESS, type: 'withdraw' }, 'verify for withdrawals', false],
])('leads %o to: %s', (choice, outcome, isCounted = true) => {
  expect(decideOnAsset({ ...VERIFIED, ...choice })).toEqual({ outcome, isCounted })
})

const SOLANA = { asset: 'SOL', name: 'Solana', virtual: true } as Asset
const TO_SOLANA = { name: 'Solana', asset: 'SOL', deposit_network_info: { network: 'Solana' } }
const { type } = loadAllDepositMethods

it('waits for who isn’t known yet, whom it would take for not verified', async () => {
  vi.mocked(getDepositMethods).mockResolvedValue({ data: { result: [TO_SOLANA] } } as never)
  const { store, dispatched } = renderScreen(
    { screen: CurrencySearch, name: Routes.CurrencySearch, params: { type: 'deposit' } },
    setCsrfAuth('token'),
    setAuthenticated(true),
    setAssets([SOLANA], 'currency'),
    BalancesActions.store({}, {}),
    setDepositMethods({ SOL: [TO_SOLANA] }),
    markLoadingDone(type),
  )
  fireEvent.click(await screen.findByText('Solana'))
  expect(dispatched).toContainEqual(loadAccountProfile())
  expect(getCurrentRoute()?.name).toBe(Routes.CurrencySearch)
  await act(async () => {
    store.dispatch(setAccountSettings({} as AccountSettings))
    store.dispatch(setAccountProfile({ tier_bucket: 'intermediate' }))
  })
  await waitFor(() => expect(getCurrentRoute()?.name).toBe(Routes.CryptoDepositInstructions))
})

const EURO = { asset: 'EUR', name: 'Euro', virtual: false } as Asset
const FROM_BANK = { name: 'SEPA', asset: 'EUR', deposit_network_info: { network: 'SEPA' } }

it('loads the ways to deposit again with the next press after a load that has failed', async () => {
  vi.mocked(getDepositMethods).mockResolvedValue({ data: { result: [FROM_BANK] } } as never)
  const { store, dispatched } = renderScreen(
    { screen: CurrencySearch, name: Routes.CurrencySearch, params: { type: 'deposit' } },
    setCsrfAuth('token'),
    setAuthenticated(true),
    setAssets([EURO], 'currency'),
    BalancesActions.store({}, {}),
    setAccountSettings({} as AccountSettings),
    setAccountProfile({ tier_bucket: 'intermediate' }),
    markLoadingFailed(type),
  )
  const euro = await screen.findByText('Euro')
  await act(() => new Promise(resolve => setTimeout(resolve, 10)))
  fireEvent.click(euro)
  expect(dispatched).toContainEqual(loadAllDepositMethods(true))
  act(() => void store.dispatch(addLoadingAction(type)))
  const answer = [
    setPayPalDepositMethod({ name: 'PayPal', asset: 'EUR' }),
    markLoadingDone(type),
    removeLoadingAction(type),
  ]
  await act(async () => answer.forEach(store.dispatch))
  await waitFor(() => expect(getCurrentRoute()?.name).toBe(Routes.DepositInputView))
})

it('shows the first matches of a search also to who had scrolled down', async () => {
  vi.mocked(getDepositMethods).mockResolvedValue({ data: { result: [TO_SOLANA] } } as never)
  renderScreen(
    { screen: CurrencySearch, name: Routes.CurrencySearch, params: { type: 'deposit' } },
    setCsrfAuth('token'),
    setAuthenticated(true),
    setAssets([SOLANA], 'currency'),
    BalancesActions.store({}, {}),
  )
  let scroller = (await screen.findByText('Solana')).parentElement
  while (scroller && getComputedStyle(scroller).overflowY !== 'auto') scroller = scroller.parentElement
  scroller!.scrollTop = 500
  fireEvent.change(screen.getByRole('textbox'), { target: { value: 'sol' } })
  await waitFor(() => expect(scroller!.scrollTop).toBe(0))
})
