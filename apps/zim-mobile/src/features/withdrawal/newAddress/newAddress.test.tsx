import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import type { Asset } from '@veltra/api/operations/marketRecords'
import { getWithdrawalMethods, validateWithdrawalAddress } from '@veltra/api/operations/withdrawals'
import {
  setNewWithdrawalAddressInfo,
  setWithdrawalAddresses,
  setWithdrawalMethods,
} from '@veltra/funding/withdrawals/actions'
import { setAuthenticated, setCsrfAuth } from '@veltra/authentication/auth'
import { setAssets } from '@veltra/market-data/assets/actions'
import { getCurrentRoute, navigationService } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import { renderScreen } from '../../../testing'
import { AddressInfoInput } from './AddressInfoInput'
import { AddressMemoTagInput } from './AddressMemoTagInput'

vi.mock('@veltra/api/operations/withdrawals', { spy: true })

const answer = (result: object) => ({ data: { result } }) as never
const ASSETS = [{ asset: 'XLM', name: 'Stellar', virtual: true, funding_decimals: 8 }] as Asset[]
const STELLAR = {
  name: 'Stellar',
  asset: 'XLM',
  validate: { address: { regex: '^G' }, tag: { optional: true } },
}
const SAVED = { id: 'Old', asset: 'XLM', method: 'Stellar', info: { address: 'GOLD' } }

const open = (
  name: typeof Routes.AddressInfoInput | typeof Routes.AddressMemoTagInput,
  params: object = {},
) =>
  renderScreen(
    {
      screen: name === Routes.AddressInfoInput ? AddressInfoInput : AddressMemoTagInput,
      name,
      params: { assetId: 'XLM', method: STELLAR, ...params },
    },
    setAssets(ASSETS, 'currency'),
    setWithdrawalMethods({ XLM: [STELLAR] }),
    setWithdrawalAddresses({ XLM: [SAVED] }),
  )
const type = (label: string, text: string) =>
  fireEvent.change(screen.getByLabelText(label), { target: { value: text } })
const goOn = () => fireEvent.click(screen.getByRole('button', { name: 'Next' }))

it('tells what is wrong with an address, until it is changed', async () => {
  vi.mocked(validateWithdrawalAddress).mockResolvedValue(answer({ invalid: ['address'] }))
  open(Routes.AddressInfoInput)
  await screen.findByLabelText('Wallet address')
  for (const [text, fault] of [
    ['bc1', /isn’t a valid Stellar address/],
    ['GNEW', /isn’t a valid Stellar address/],
  ] as const) {
    type('Wallet address', text)
    expect(screen.queryByText(fault)).toBeNull()
    goOn()
    await screen.findByText(fault)
  }
  expect(validateWithdrawalAddress).toHaveBeenCalledTimes(1)
})

it('takes the same address with another tag, and no tag twice', async () => {
  vi.mocked(validateWithdrawalAddress).mockResolvedValue(answer({}))
  open(Routes.AddressMemoTagInput, { addressText: 'gold' })
  await screen.findByLabelText(/^Memo/)
  goOn()
  await screen.findByText(/already saved/)
  type('Memo (if you were given one)', '7')
  goOn()
  await waitFor(() => expect(getCurrentRoute()?.name).toBe(Routes.AddressDescriptionInput))
})

it('says of a memo that is too long how long it can be', async () => {
  const method = { ...STELLAR, validate: { memo: { max_length: 28, optional: true } } }
  open(Routes.AddressMemoTagInput, { method, addressText: 'GNEW' })
  await screen.findByLabelText(/^Memo/)
  type('Memo (if you were given one)', 'm'.repeat(29))
  goOn()
  await screen.findByText('Use at most 28 characters.')
})

it('keeps the tag of a saved address also where the exchange leaves the memo empty', async () => {
  const address = { ...SAVED, info: { address: 'GOLD', memo: '', tag: '42' } }
  open(Routes.AddressMemoTagInput, { address, addressText: 'GOLD' })
  expect(((await screen.findByLabelText(/^Memo/)) as HTMLInputElement).value).toBe('42')
})

it('takes an address without its blanks, and after a failed check asks again', async () => {
  vi.mocked(validateWithdrawalAddress).mockRejectedValueOnce(new TypeError('offline'))
  vi.mocked(validateWithdrawalAddress).mockResolvedValue(answer({}))
  open(Routes.AddressInfoInput)
  await screen.findByLabelText('Wallet address')
  type('Wallet address', ' GN EW\n')
  goOn()
  await screen.findByText(/couldn’t check this/)
  expect(getCurrentRoute()?.name).toBe(Routes.AddressInfoInput)
  goOn()
  await waitFor(() => expect(getCurrentRoute()?.params).toMatchObject({ addressText: 'GNEW' }))
})

it('goes on only with the address that was checked', async () => {
  const answers: ((reply: never) => void)[] = []
  vi.mocked(validateWithdrawalAddress).mockImplementation(() => new Promise(resolve => answers.push(resolve)))
  const { store } = open(Routes.AddressInfoInput)
  await screen.findByLabelText('Wallet address')
  type('Wallet address', 'GWRONG')
  goOn()
  await waitFor(() => expect(answers).toHaveLength(1))
  type('Wallet address', 'GRIGHT')
  await act(async () => answers[0]?.(answer({})))
  expect(getCurrentRoute()?.name).toBe(Routes.AddressInfoInput)
  goOn()
  await waitFor(() => expect(answers).toHaveLength(2))
  await act(async () => answers[1]?.(answer({})))
  expect(getCurrentRoute()).toMatchObject({
    name: Routes.AddressMemoTagInput,
    params: { addressText: 'GRIGHT' },
  })
  expect(store.getState().withdrawal.newAddressInfo).toEqual({ address: 'GRIGHT' })
})

it('leaves the next address alone once the user has gone back from the one that was being checked', async () => {
  let answerLate = (_reply: never) => {}
  vi.mocked(validateWithdrawalAddress).mockReturnValueOnce(new Promise(resolve => (answerLate = resolve)))
  const { store } = open(Routes.AddressInfoInput)
  await screen.findByLabelText('Wallet address')
  type('Wallet address', 'GLEFT')
  goOn()
  await waitFor(() => expect(validateWithdrawalAddress).toHaveBeenCalled())
  act(() => navigationService.reset({ index: 0, routes: [{ name: Routes.AddressDescriptionInput }] }))
  act(() => void store.dispatch(setNewWithdrawalAddressInfo({ address: 'GNEXT' })))
  await act(async () => answerLate(answer({})))
  expect(store.getState().withdrawal.newAddressInfo).toEqual({ address: 'GNEXT' })
})

it('takes an address for bitcoin, whose method nobody has to choose', async () => {
  vi.mocked(validateWithdrawalAddress).mockResolvedValue(answer({}))
  const methods = ['Bitcoin Lightning', 'Bitcoin'].map(name => ({ name, asset: 'XXBT', validate: {} }))
  vi.mocked(getWithdrawalMethods).mockResolvedValue(answer(methods))
  const { store } = open(Routes.AddressInfoInput, { assetId: 'XBT', method: undefined })
  await screen.findByLabelText('Wallet address')
  type('Wallet address', 'bc1')
  expect(screen.getByRole('button', { name: 'Next' }).ariaDisabled).toBe('true')

  act(() => [setCsrfAuth('token'), setAuthenticated(true)].forEach(store.dispatch))
  await waitFor(() => expect(screen.getByRole('button', { name: 'Next' }).ariaDisabled).not.toBe('true'))
  goOn()
  const method = { name: 'Bitcoin', asset: 'XBT' }
  await waitFor(() => expect(getCurrentRoute()?.params).toMatchObject({ addressText: 'bc1', method }))
})

it('begins another address with an empty field, also where the last one was entered', async () => {
  open(Routes.AddressInfoInput)
  await screen.findByLabelText('Wallet address')
  type('Wallet address', 'GLAST')
  act(() => navigationService.navigate(Routes.AddressInfoInput, { assetId: 'XLM', method: STELLAR }))
  expect(screen.getByLabelText('Wallet address')).toHaveProperty('value', '')
})

it('hands a scanned tag on with the scanned address only', async () => {
  vi.mocked(validateWithdrawalAddress).mockResolvedValue(answer({}))
  open(Routes.AddressInfoInput, { addressText: 'GSCANNED', tagOrMemo: '7' })
  await screen.findByLabelText('Wallet address')
  type('Wallet address', 'GTYPED')
  const openTag = async (addressText: string, tagOrMemo?: string) => {
    goOn()
    await waitFor(() => expect(getCurrentRoute()?.name).toBe(Routes.AddressMemoTagInput))
    expect(getCurrentRoute()?.params).toMatchObject({ addressText, tagOrMemo })
    act(() => navigationService.goBack())
  }
  await openTag('GTYPED')
  act(() =>
    navigationService.navigate(Routes.AddressInfoInput, {
      assetId: 'XLM',
      addressText: 'GSCANNED',
      tagOrMemo: '7',
    }),
  )
  await openTag('GSCANNED', '7')
})

it('calls it a memo for Stellar, and saves it under the name that the exchange uses', async () => {
  vi.mocked(validateWithdrawalAddress).mockResolvedValue(answer({}))
  const { store } = open(Routes.AddressMemoTagInput, { addressText: 'GNEW' })
  await screen.findByLabelText(/^Memo/)
  type('Memo (if you were given one)', ' 42 ')
  goOn()
  await waitFor(() => expect(getCurrentRoute()?.name).toBe(Routes.AddressDescriptionInput))
  expect(store.getState().withdrawal.newAddressInfo).toEqual({ address: 'GNEW', tag: '42' })
})
