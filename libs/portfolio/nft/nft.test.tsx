import { renderHook, waitFor } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { getUserOffers } from '@veltra/api/operations/auction'
import { getNftWallet } from '@veltra/api/operations/wallet'
import { setAuthenticated, setCsrfAuth } from '@veltra/authentication/auth'
import type { Action } from '@veltra/framework/createAction'
import { setUpApp } from '@veltra/testing/renderScreen'
import { setUserNftOffers, setUserNftWallet } from '../balances/actions'
import { useFetchNftBalance } from './useFetchNftBalance'
import { useNftOpenOffers } from './useNftOpenOffers'

vi.mock('@veltra/api/operations/wallet', { spy: true })
vi.mock('@veltra/api/operations/auction', { spy: true })

const answer = (result: unknown) => ({ data: { result } }) as never

const KNOWN = [
  setUserNftWallet({ userNftBalances: 9, nftTotalAmount: 1 }),
  setUserNftOffers({ userNftOffers: { ETH: 1 } }),
]
const SIGNED_IN = [setCsrfAuth('token'), setAuthenticated(true)]

const setUp = (...actions: readonly Action[]) => {
  const { wrapper, store } = setUpApp(...actions, ...KNOWN)
  renderHook(() => [useFetchNftBalance(), useNftOpenOffers()], { wrapper })
  return () => store.getState().balances
}

it("keeps what the user's collectibles are worth, and what their offers hold", async () => {
  vi.mocked(getNftWallet).mockResolvedValue(answer({ total_value: { amount: '12.5' }, items: [1, 2, 3] }))
  const offers = [
    ['0.1', 'ETH'],
    [0.2, 'ETH'],
    ['10', 'USD'],
  ].map(([amount, asset_name]) => ({ amount: { amount, asset_name } }))
  vi.mocked(getUserOffers).mockResolvedValue(answer({ offers }))
  const read = setUp(...SIGNED_IN)
  await waitFor(() =>
    expect(read()).toMatchObject({
      userNftBalances: 12.5,
      nftTotalAmount: 3,
      userNftError: null,
      userNftOffers: { ETH: 0.3, USD: 10 },
    }),
  )
})

it.each([
  ['is worth nothing when it is empty', {}, { userNftBalances: 0, nftTotalAmount: 0, userNftError: null }],
  ['is missing when it holds something', { items: [1] }, { userNftBalances: 9, userNftError: true }],
])('a wallet without a total %s', async (_what, wallet, expected) => {
  vi.mocked(getNftWallet).mockResolvedValue(answer(wallet))
  const read = setUp(...SIGNED_IN)
  await waitFor(() => expect(read()).toMatchObject(expected))
})

it('asks nothing for who is signed out, and forgets nothing meanwhile', () => {
  vi.mocked(getNftWallet).mockClear()
  const read = setUp()
  expect(getNftWallet).not.toHaveBeenCalled()
  expect(read()).toMatchObject({ userNftBalances: 9, userNftOffers: { ETH: 1 } })
})
