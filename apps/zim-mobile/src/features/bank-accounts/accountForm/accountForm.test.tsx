import { act, cleanup, fireEvent, screen } from '@testing-library/react'
import { beforeEach, expect, it } from 'vitest'
import type { Action } from '@veltra/framework/createAction'
import { changeSession } from '@veltra/framework/session'
import { createWithdrawalAddress } from '@veltra/funding/withdrawals/actions'
import { Routes } from '@veltra/navigation/Routes'
import { USER_ACCOUNT_REDUCER_KEY } from '@veltra/user-account/account'
import { setAccountProfile } from '@veltra/user-account/actions'
import { renderScreen } from '../../../testing'
import { FPS, known, SEPA } from '../testing'
import { getNextMethod, getSuggestion } from './nextMethod'
import { FiatAddressFormV2 } from './FiatAddressFormV2'

beforeEach(changeSession)

const press = (name: string) => fireEvent.click(screen.getByRole('button', { name }))
const write = (field: string, text: string) =>
  fireEvent.change(screen.getByLabelText(field), { target: { value: text } })
const textOf = (field: string) => screen.getByLabelText<HTMLInputElement>(field).value

it.each([
  [FPS, SEPA, 'noSortCode'],
  [SEPA, FPS, 'noIban'],
  [undefined, SEPA, 'useIban'],
  [undefined, FPS, 'useSortCode'],
  [undefined, undefined, 'useOtherOption'],
])('offers the other method by what the user may lack: %#', (current, next, text) => {
  expect(getSuggestion({ current, next })).toBe(text)
})

it('goes round the methods', () => {
  const methods = [FPS, SEPA]
  expect([undefined, FPS, SEPA].map(method => getNextMethod(methods, method))).toEqual([FPS, SEPA, FPS])
})

const named = setAccountProfile({ first_name: 'Maya', last_name: 'Lindner' } as never)
const open = async (profile: Action = named) => {
  const app = renderScreen(
    {
      screen: FiatAddressFormV2,
      name: Routes.FiatAddressFormV2,
      params: { assetId: 'GBP', method: FPS, isEditing: false },
    },
    ...known,
    profile,
  )
  await screen.findByLabelText('Sort code')
  return app
}

it('lets Enter lead to the last field and send, without the dashes that banks write in a sort code', async () => {
  const { store } = await open()
  write('Description', 'Home')
  write('Sort code', '04-00-04')
  write('Account number', '00123456')
  fireEvent.keyDown(screen.getByLabelText('Sort code'), { key: 'Enter' })
  expect(document.activeElement).toBe(screen.getByLabelText('Account number'))
  fireEvent.keyDown(screen.getByLabelText('Account number'), { key: 'Enter' })
  expect(store.getState().withdrawal.newAddressInfo).toMatchObject({
    sort_code: '040004',
    account: '00123456',
  })
})

it('sends no account before it knows whose it is: after a restart, the profile comes back without its names', async () => {
  const stored = { accountProfile: { country: 'GB' } }
  const { store, dispatched } = await open({
    type: 'persist/REHYDRATE',
    key: USER_ACCOUNT_REDUCER_KEY,
    payload: stored,
  } as Action)
  expect(store.getState().userAccount).toMatchObject(stored)
  write('Description', 'Home')
  write('Sort code', '040004')
  write('Account number', '00123456')
  press('Add account')
  const count = () => dispatched.filter(({ type }) => type === createWithdrawalAddress.type).length
  expect(count()).toBe(0)

  act(() => void store.dispatch(named))
  press('Add account')
  expect(count()).toBe(1)
})

it('sends what is on the screen, for the method whose fields are shown', async () => {
  const { store, dispatched } = await open()
  press('Add account')
  expect(screen.getAllByText('This is needed.')).toHaveLength(3)
  write('Description', 'Home')
  write('Sort code', '04-00-0O')
  expect(screen.getByText('A sort code has 6 digits.')).toBeTruthy()
  write('Sort code', '04-00-04')
  expect(screen.queryByText('A sort code has 6 digits.')).toBeNull()

  press('I don’t have a sort code')
  expect(screen.queryByText('This is needed.')).toBeNull()
  press('I don’t have an IBAN')
  expect([textOf('Description'), textOf('Sort code')]).toEqual(['Home', '04-00-04'])

  press('I don’t have a sort code')
  write('IBAN', 'DE89370400440532013000')
  press('Add account')
  expect(store.getState().withdrawal).toMatchObject({ asset: 'GBP', method: { name: SEPA.name } })
  expect(store.getState().withdrawal.newAddressInfo).toEqual({
    name_on_account: 'Maya Lindner',
    iban: 'DE89370400440532013000',
  })
  expect(dispatched.at(-1)?.type).toBe(createWithdrawalAddress.type)
})

it('keeps what is typed of a new account while its page is left, for the same user', async () => {
  await open()
  write('Sort code', '04-00-04')
  cleanup()
  await open()
  expect(textOf('Sort code')).toBe('04-00-04')

  cleanup()
  changeSession()
  await open()
  expect(textOf('Sort code')).toBe('')
})
