import { act, renderHook } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { API_FUNDING_OUTCOME_UNKNOWN } from '@veltra/api/errorCodes'
import { ApiError } from '@veltra/api/internalApi/ApiError'
import {
  activatePlaidTokenLink,
  createPlaidTokenLink,
  deletePlaidAccount,
  getDepositMethods,
} from '@veltra/api/operations/deposits'
import type { PlaidBank } from '@veltra/api/operations/linkedAccountRecords'
import { setFeatureFlags } from '@veltra/app-shared/appShared'
import { setAuthenticated, setCsrfAuth } from '@veltra/authentication/authActions'
import type { Action } from '@veltra/framework/createAction'
import { changeSession } from '@veltra/framework/session'
import { openLink, type LinkSuccess } from '@veltra/platform/plaidLink'
import { setUpApp } from '@veltra/testing/renderScreen'
import { createClock } from '@veltra/testing/runEffect'
import { startStore, stateAfter } from '@veltra/testing/startStore'
import { setPlaidUSDepositMethod } from '../deposits/actions'
import * as actions from './actions'
import { createPlaidUSEffects } from './effects'
import * as select from './selectors'
import { usePlaidBanks } from './usePlaidBanks'
import { usePlaidLink } from './usePlaidLink'

vi.mock('@veltra/api/operations/deposits', { spy: true })
vi.mock('@veltra/platform/plaidLink', { spy: true })

const bank = (id: string, more: Partial<PlaidBank> = {}): PlaidBank => ({
  item_id: id,
  institution_id: `of-${id}`,
  institution_name: id,
  status: 'active',
  accounts: [{ account_id: `${id}-1` }],
  ...more,
})
const method = (banks?: readonly PlaidBank[], miscellaneous?: object) =>
  setPlaidUSDepositMethod({
    name: 'Plaid US',
    asset: 'USD',
    information: banks ? [{ plaid_banks_info: banks, miscellaneous } as object] : [],
  })
const ON = setFeatureFlags({ plaidUSDeposits: true })
const LIMITS = { accountLimits: { concurrent: { max: 3, used: 2 } } }
const OLD = bank('old', { status: 'needs_update' })

it.each([
  ['a list without accounts changes nothing', [method([bank('a')], LIMITS), method()], ['a'], 2],
  [
    'a bank that is linked anew comes first',
    [method([bank('a'), OLD], LIMITS), actions.addPlaidBank('USD', bank('old'))],
    ['old', 'a'],
    2,
  ],
  [
    'a bank to renew doesn’t count',
    [actions.addPlaidBank('USD', bank('a')), actions.addPlaidBank('USD', OLD)],
    ['a', 'old'],
    1,
  ],
  [
    'a bank that is unlinked goes',
    [method([bank('a'), OLD], LIMITS), actions.deletePlaidBank('USD', bank('a'))],
    ['old'],
    0,
  ],
  ['nothing is left after a sign-out', [method([bank('a')], LIMITS), setAuthenticated(false)], [], undefined],
])('keeps the banks that are linked: %s', (_rule, steps, ids, used) => {
  const state = stateAfter(ON, ...steps)
  expect(select.allPlaidBanksSelector(state).map(({ item_id }) => item_id)).toEqual(ids)
  expect(select.plaidLimitsSelector(state)?.accountLimits?.concurrent?.used).toBe(used)
})

it('takes no other account in place of the chosen one', () => {
  const banks = method([bank('a'), bank('b')])
  const chosen = actions.setSelectedBankAccountIds('of-b', 'b-1')
  const selectedAfter = (...steps: Action[]) =>
    select.selectedBankAccountSelector(stateAfter(ON, banks, ...steps))?.account.account_id
  expect(selectedAfter()).toBe('a-1')
  expect(selectedAfter(chosen)).toBe('b-1')
  expect(selectedAfter(chosen, actions.deletePlaidBank('USD', bank('b')))).toBeUndefined()
  expect(selectedAfter(method([bank('a', { accounts: undefined })]))).toBeUndefined()
})

it('asks once for the logo of a bank that has none', () => {
  const state = stateAfter(
    actions.setPlaidLogosByInstitutionId([{ plaid_institution_id: 'x', logo: 'png' }], ['x', 'y']),
  )
  const logos = ['x', 'y', 'z'].map(institutionId =>
    select.logoByInstitutionIdSelector(state, { institutionId }),
  )
  expect(logos).toEqual(['png', null, undefined])
})

it.each([
  ['accepted', () => Promise.resolve({ data: { result: {} } })],
  [
    'refused',
    () =>
      Promise.reject(
        new ApiError('{"errors":[{"severity":"E","errorClass":"Funding","type":"Denied"}]}', 400),
      ),
  ],
  ['unknown', () => Promise.reject(new TypeError('lost'))],
])('asks the bank for the money once, also when that is %s', async (status, answer) => {
  const client = {
    createPlaidDepositRequest: vi.fn(answer),
    getPlaidInstitutionLogos: vi.fn(async () => ({ data: { result: {} } })),
  }
  const clock = createClock()
  const { store } = startStore(createPlaidUSEffects(client as never, clock))
  store.dispatch(setCsrfAuth('held'))
  const deposit = actions.executePlaidUSDeposit('40.5', bank('a'), { account_id: 'a-1' }, '123456')
  store.dispatch(deposit)
  store.dispatch(deposit)
  await clock.pass(1000)
  expect(select.plaidUSDepositOutcomeSelector(store.getState())?.status).toBe(status)
  expect(client.createPlaidDepositRequest.mock.calls).toMatchObject([
    [
      {
        payload: { account_id: 'a-1', amount: '40.5', asset: 'USD', item_id: 'a', otp: '123456' },
        options: { timeout: 30_000 },
      },
    ],
  ])
  if (status === 'unknown') {
    expect(select.plaidUSDepositErrorSelector(store.getState())).toBe(API_FUNDING_OUTCOME_UNKNOWN)
  }
})

it('links nothing for somebody else who signs in while Plaid is open', async () => {
  vi.mocked(createPlaidTokenLink).mockResolvedValue({ data: { result: { link_token: 'link' } } } as never)
  vi.mocked(activatePlaidTokenLink).mockResolvedValue({ data: { result: { bank: bank('a') } } } as never)
  let succeed = (_success: LinkSuccess) => {}
  vi.mocked(openLink).mockImplementation(async ({ onSuccess }) => void (succeed = onSuccess))
  const handlers = { onSuccess: vi.fn(), onCancel: vi.fn(), onError: vi.fn() }
  const { wrapper } = setUpApp()
  const { result } = renderHook(() => usePlaidLink(handlers), { wrapper })
  const success = { publicToken: 'public', metadata: { linkSessionId: 'S' } }

  const link = async (beforeSuccess = () => {}) => {
    const linking = result.current.openPlaidLink()
    await vi.waitFor(() => expect(openLink).toHaveBeenCalled())
    beforeSuccess()
    succeed(success)
    await linking
    vi.mocked(openLink).mockClear()
  }
  await act(() => link(changeSession))
  expect(activatePlaidTokenLink).not.toHaveBeenCalled()
  expect(Object.values(handlers).flatMap(({ mock }) => mock.calls)).toEqual([])

  await act(() => link())
  expect(handlers.onSuccess).toHaveBeenCalledWith(bank('a'), undefined)
})

const listBanks = (...banks: PlaidBank[]) =>
  ({ data: { result: [method(banks).payload.plaidDepositMethod] } }) as never
const answerMethods = (...banks: PlaidBank[]) =>
  vi.mocked(getDepositMethods).mockResolvedValue(listBanks(...banks))

it('believes the list of banks, not a lost answer, once it must be up to date', async () => {
  vi.useFakeTimers()
  const waitFor = (run: () => Promise<void>) =>
    act(async () => {
      const running = run()
      await vi.advanceTimersByTimeAsync(6000)
      await running
    })
  const lost = new TypeError('lost')
  vi.mocked(createPlaidTokenLink).mockResolvedValue({ data: { result: { link_token: 'link' } } } as never)
  vi.mocked(activatePlaidTokenLink).mockRejectedValueOnce(lost)
  vi.mocked(deletePlaidAccount).mockRejectedValue(lost)
  vi.mocked(openLink).mockImplementationOnce(async ({ onSuccess }) =>
    onSuccess({ publicToken: 'public', metadata: { linkSessionId: 'S' } }),
  )
  const { wrapper, store } = setUpApp()
  act(() => [ON, setCsrfAuth('held'), method([bank('a')])].forEach(store.dispatch))
  const linking = { onSuccess: vi.fn(), onCancel: vi.fn(), onError: vi.fn() }
  const unlinking = { onDeleteAccount: vi.fn(), handlePlaidError: vi.fn() }
  const { result } = renderHook(() => ({ ...usePlaidLink(linking), ...usePlaidBanks(unlinking) }), {
    wrapper,
  })

  answerMethods(bank('a'), bank('b'))
  vi.mocked(getDepositMethods).mockResolvedValueOnce(listBanks(bank('a')))
  await waitFor(() => result.current.openPlaidLink())
  expect([linking.onSuccess.mock.calls, linking.onError.mock.calls]).toEqual([[[bank('b'), undefined]], []])

  await waitFor(() => result.current.deleteAccount(bank('b')))
  expect(unlinking.handlePlaidError).toHaveBeenCalledWith(lost)
  answerMethods(bank('a'))
  await waitFor(() => result.current.deleteAccount(bank('b')))
  expect(unlinking.onDeleteAccount).toHaveBeenCalledWith(bank('b'))
  vi.useRealTimers()
})
