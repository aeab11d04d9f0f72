import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import { beforeEach, expect, it, vi } from 'vitest'
import { ApiError } from '@veltra/api/internalApi/ApiError'
import type { Asset } from '@veltra/api/operations/marketRecords'
import { setAuthenticated, setCsrfAuth } from '@veltra/authentication/auth'
import { ToastService } from '@veltra/common-components/toast'
import { markLoadingDone } from '@veltra/framework/loading'
import { getFuturesTransferInfo, setFuturesError, setHasFuturesAccount } from '@veltra/futures/slice/actions'
import { getCurrentRoute, navigationService } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import { setAssets } from '@veltra/market-data/assets/actions'
import { renderScreen } from '../../testing'
import { findAssets, listTransferableAssets } from './hooks/useTransferableAssets'
import { useTransferMaxButtonPress } from './hooks/useTransferMaxButtonPress'
import { TransferAmount } from './screens/TransferAmount'
import { TransferReview } from './screens/TransferReview'
import { TransferSelectAsset } from './screens/TransferSelectAsset'
import { transferFunds } from './state/transfer'

const balances = vi.hoisted(() => ({
  spot: 5 as number | null,
  futures: 2 as number | null | undefined,
  heldInFutures: 2,
}))
vi.mock('@veltra/portfolio/hooks/useFuturesAssetBalance', () => ({
  useFuturesAssetBalance: (_asset: string, field?: 'available') =>
    field ? balances.futures : balances.heldInFutures,
}))
vi.mock('@veltra/portfolio/balances/selectors', async original => ({
  ...(await original<object>()),
  freeSpotBalanceSelector: () => balances.spot,
  AreBalancesReadySelector: () => false,
}))
vi.mock('@veltra/futures/slice/fees', async original => ({
  ...(await original<object>()),
  futuresAssetTransferInfoSelector: () => MINIMUM,
  isFuturesTransferInfoLoadingSelector: () => false,
}))
// The swipe measures its way, and nothing has a size here.
vi.mock('@veltra/design/swipe-to-confirm', () => ({
  SwipeToConfirm: ({ onComplete }: { onComplete: () => void }) => <button onClick={onComplete}>Swipe</button>,
}))
const MINIMUM = { asset: 'ETH', minimum_amount: '0.5' }
const ETHER = { asset: 'ETH', name: 'Ethereum', decimals: 10, funding_decimals: 8, virtual: true } as Asset

beforeEach(() => Object.assign(balances, { spot: 5, futures: 2, heldInFutures: 2 }))

const open = () =>
  renderScreen(
    { screen: TransferAmount, name: Routes.TransferAmount, params: { assetName: 'ETH' } },
    setAssets([ETHER], 'currency'),
  )
const type = (value: string) =>
  fireEvent.change(screen.getByLabelText('Amount in ETH'), { target: { value } })
const next = () => screen.getAllByText('Transfer').at(-1)!

it('checks the amount against the wallet that it leaves, and says what holds the rest back', () => {
  balances.heldInFutures = 2.5
  open()
  type('3')
  expect(screen.queryByText(/hold .* back/)).toBeNull()
  fireEvent.click(screen.getByLabelText('Swap the wallets'))
  expect(screen.getByText(/more than this wallet/)).toBeTruthy()
  expect(screen.getByText('Open orders and positions hold 0.5 ETH back.')).toBeTruthy()
  fireEvent.click(screen.getByLabelText('Swap the wallets'))
  expect(screen.queryByText(/more than this wallet/)).toBeNull()
})

it('never takes a balance that is still to come for none', () => {
  balances.futures = undefined
  open()
  expect(screen.getAllByText(/available$/).map(({ textContent }) => textContent)).toEqual([
    '5 ETH available',
    '– ETH available',
  ])
})

it('takes no more decimals than can move, as the review would show another amount than is sent', () => {
  open()
  type('1.123456789')
  expect(screen.getByText('Use at most 8 decimals')).toBeTruthy()
  fireEvent.click(next())
  expect(getCurrentRoute()?.name).not.toBe(Routes.TransferReview)
})

it('empties the amount when another asset takes the place of the first', () => {
  open()
  type('3')
  act(() => navigationService.navigate(Routes.TransferAmount, { assetName: 'XBT' }))
  expect(screen.getByLabelText<HTMLInputElement>('Amount in BTC').value).toBe('')
})

it('asks for the minimum only once the amount is to go on', () => {
  open()
  type('0.49')
  expect(screen.queryByText(/Transfer at least/)).toBeNull()
  fireEvent.click(next())
  expect(screen.getByText(/Transfer at least/)).toBeTruthy()
  type('0.5')
  expect(screen.queryByText(/Transfer at least/)).toBeNull()
  fireEvent.click(next())
  expect(getCurrentRoute()).toMatchObject({
    name: Routes.TransferReview,
    params: { assetName: 'ETH', transferTo: 'futures', amount: '0.5' },
  })
})

it.each([
  [100, 1, 'futures', '100'],
  [0.123456789, 1, 'futures', '0.12345678'],
  [1, 0.5, 'spot', '0.5'],
  [1, null, 'spot', ''],
  [0, 1, 'futures', ''],
] as const)('fills in of %s in spot and %s in futures, to %s: "%s"', (spot, futures, direction, filled) => {
  const setAmount = vi.fn()
  useTransferMaxButtonPress({ funding_decimals: 8 }, spot, futures, direction, setAmount, vi.fn())()
  expect(setAmount).toHaveBeenCalledWith(filled)
})

it.each([
  ['all of a futures wallet without positions', 2, '2'],
  ['what positions leave free but for a little, as that moves with the market', 3, '1.985'],
  ['nearly all of the little that positions leave free', 390, '1.8'],
])('fills in %s', (_, heldInFutures, filled) => {
  balances.heldInFutures = heldInFutures
  open()
  fireEvent.click(screen.getByLabelText('Swap the wallets'))
  fireEvent.click(screen.getByText('Max'))
  expect(screen.getByLabelText<HTMLInputElement>('Amount in ETH').value).toBe(filled)
})

it.each([
  ['futures', 'spot'],
  ['spot', 'futures'],
] as const)('sends what was reviewed once, to %s from %s', async (transferTo, from) => {
  const params = { assetName: 'ETH', transferTo, amount: '0.5' }
  const { dispatched } = renderScreen(
    { screen: TransferReview, name: Routes.TransferReview, params: { ...params, amount: '0.50' } },
    setAssets([ETHER], 'currency'),
  )
  fireEvent.click(screen.getByText('Swipe'))
  const sent = dispatched.filter(({ type }) => type === transferFunds.type) as ReturnType<
    typeof transferFunds
  >[]
  expect(sent.map(({ payload }) => payload.transfer)).toEqual([
    { asset: 'ETH', amount: '0.5', to: transferTo, from },
  ])
  expect(getCurrentRoute()?.name).toBe(Routes.TransferReview)
  act(() => sent[0]?.payload.tell?.({ name: 'accepted', result: undefined }))
  await waitFor(() => expect(getCurrentRoute()?.name).toBe(Routes.TransferSuccess))
})

const refuse = (type: string) =>
  new ApiError(JSON.stringify({ errors: [{ errorClass: 'General', type }] }), 400)

it.each([
  [refuse('User Locked'), /^Your account is locked/],
  [new ApiError('', 429), /^Wait a few minutes/],
  [new ApiError('Insufficient funds', 400), /^The wallet doesn’t have that much/],
  [new ApiError('', 403), /^Something went wrong/],
  [new Error('Network request failed'), /^We couldn’t reach the exchange/],
])('says why nothing was transferred: %s', async (error, text) => {
  const show = vi.spyOn(ToastService, 'show').mockReturnValue()
  const { dispatched } = renderScreen(
    {
      screen: TransferReview,
      name: Routes.TransferReview,
      params: { assetName: 'ETH', transferTo: 'spot', amount: '1' },
    },
    setAssets([ETHER], 'currency'),
  )
  fireEvent.click(screen.getByText('Swipe'))
  const sent = dispatched.find(({ type }) => type === transferFunds.type) as ReturnType<typeof transferFunds>
  act(() => sent.payload.tell?.({ name: 'refused', error }))
  await waitFor(() =>
    expect(show).toHaveBeenLastCalledWith(expect.objectContaining({ text: expect.stringMatching(text) })),
  )
})

const listAssets = () =>
  listTransferableAssets(
    ['XBT', 'FEE', 'ETH', 'SOL'].map(asset => ({ asset, minimum_amount: 0 })),
    {
      getName: asset => ({ XBT: 'Bitcoin', SOL: 'Solana' })[asset] ?? asset,
      balances: { FEE: { balance: '500' }, XBT: { balance: '0.01' } },
      conversion: {
        loaded: true,
        getConvertedPriceToAppCurrency: asset => ({ XBT: 1000, USD: 1 })[asset] ?? null,
        getConvertedPriceToUsd: () => null,
      },
    },
  )

it('lists the most valuable holding first, with credits for fees at a cent each', () => {
  expect(listAssets().map(({ asset, balanceInQuote }) => [asset, balanceInQuote])).toEqual([
    ['XBT', 10],
    ['FEE', 5],
    ['SOL', 0],
    ['ETH', 0],
  ])
})

it.each([
  ['bt', ['XBT']],
  ['xb', ['XBT']],
  ['lan', ['SOL']],
  ['hx', []],
  ['', ['XBT', 'FEE', 'SOL', 'ETH']],
])('finds for "%s" %o', (search, found) => {
  expect(findAssets(listAssets(), search).map(({ asset }) => asset)).toEqual(found)
})

const NOTHING = /nothing that you could transfer/

it.each([
  ['nothing to transfer for who has no futures account', setHasFuturesAccount(false), NOTHING],
  ['a failure where the venue can’t be entered', setFuturesError('futuresSignIn', 'Busy'), /^Try again$/],
])('tells of %s, and of neither while the venue is being entered', (_, news, text) => {
  const { store } = renderScreen(
    TransferSelectAsset,
    setCsrfAuth('held'),
    setAuthenticated(true),
    setHasFuturesAccount(true),
    markLoadingDone(getFuturesTransferInfo.type),
  )
  expect(screen.queryByText(NOTHING)).toBeNull()
  expect(screen.queryByText('Try again')).toBeNull()
  act(() => void store.dispatch(news))
  expect(screen.getByText(text)).toBeTruthy()
})
