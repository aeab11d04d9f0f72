import { act, fireEvent, screen } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { BalancesActions } from '@veltra/api/apiSlice'
import { TfaId } from '@veltra/api/enumerations'
import { API_GENERAL_PERMISSION_DENIED } from '@veltra/api/errorCodes'
import type { Asset } from '@veltra/api/operations/marketRecords'
import { setDepositAmount } from '@veltra/funding/depositDraft'
import { setDepositLimits } from '@veltra/funding/deposits/actions'
import * as actions from '@veltra/funding/interac/actions'
import { setWithdrawalLimits } from '@veltra/funding/withdrawals/actions'
import { setAssets } from '@veltra/market-data/assets/actions'
import { getCurrentRoute, navigationService } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import { emitTfaComplete } from '@veltra/security/two-factor/tfaEvents'
import { loadTfaChallenge, setAccountSettings, setTfaChallenge } from '@veltra/user-account/actions'
import { renderScreen } from '../../testing'
import { InteracInputAmount } from './amount/InteracInputAmount'
import { InteracConfirmation } from './review/InteracConfirmation'
import type { InteracMethod } from './ways'

// The swipe measures its way, and nothing has a size here.
vi.mock('@veltra/design/swipe-to-confirm', () => ({
  SwipeToConfirm: ({ text, isLoading, onComplete }: Record<'text' | 'isLoading' | 'onComplete', never>) => (
    <button disabled={isLoading} onClick={onComplete}>
      {text}
    </button>
  ),
}))

const assetId = 'CAD'
const NAME = { name: 'Interac E-Transfer', asset: assetId }
const DEPOSIT = { ...NAME, fee_percentage: '1.5', limits: { minimum: '20', maximum: '3000' } }
const WITHDRAWAL = { ...NAME, fee: '2', min_amount: '20', max_amount: '100' }

const KNOWN = [
  setAssets(
    [{ asset: assetId, name: 'Canadian Dollar', decimals: 4, funding_decimals: 2 } as Asset],
    'currency',
  ),
  BalancesActions.store({ CAD: { asset: assetId, balance: '62.509', has_history: true } }, {}),
  setDepositLimits(assetId, { limit: { asset: assetId, daily: '1000' }, used: { daily: '900' } }),
]
const openAmount = (method: InteracMethod) =>
  renderScreen({ screen: InteracInputAmount, params: { assetId, method } }, ...KNOWN)

it.each([
  ['a deposit within its limits', DEPOSIT, '62.51', undefined],
  ['a deposit that is too small', DEPOSIT, '19.99', /^The least/],
  ['a deposit of all that is left for the day', DEPOSIT, '100', undefined],
  ['a deposit of more', DEPOSIT, '100.01', /^Up to .*100$/],
  ['any deposit without known limits', NAME, '50', /has to be|exactly/i],
  ['a withdrawal of more than there is', WITHDRAWAL, '62.51', /more than you have/],
  ['a withdrawal that has no least amount', { ...NAME, max_amount: '100' }, '62.51', /more than you have/],
  ['a withdrawal beyond its limit', WITHDRAWAL, '101', /^The most/],
])('says what is wrong with %s', (_what, method, amount, error) => {
  openAmount(method)
  fireEvent.change(screen.getByRole('textbox'), { target: { value: amount } })
  const review = screen.getByRole('button', { name: 'Review' })
  if (error) expect(screen.getByText(error)).toBeTruthy()
  expect(review.getAttribute('aria-disabled') === 'true').toBe(error !== undefined)
})

it.each([
  ['the limit of the day is used up', '0', '', /limit of .*99.* for 24 hours/],
  ['it is more than the limit allows', '30', '40', /limit for 24 hours allows .* more/],
])('says before the review of a withdrawal that %s', (_what, daily, amount, reason) => {
  const limits = setWithdrawalLimits(assetId, { limit: { daily: '99' }, remaining: { daily } })
  renderScreen({ screen: InteracInputAmount, params: { assetId, method: WITHDRAWAL } }, ...KNOWN, limits)
  fireEvent.change(screen.getByRole('textbox'), { target: { value: amount } })
  expect(screen.getByText(reason)).toBeTruthy()
})

it('fills in no more than can be withdrawn', () => {
  openAmount(WITHDRAWAL)
  fireEvent.click(screen.getByText('Max'))
  expect(screen.getByRole('textbox')).toHaveProperty('value', '62.5')
})

it('calls no amount more than there is while nobody knows what there is', () => {
  const withoutBalance = KNOWN.slice(0, 1)
  renderScreen({ screen: InteracInputAmount, params: { assetId, method: WITHDRAWAL } }, ...withoutBalance)
  fireEvent.change(screen.getByRole('textbox'), { target: { value: '50' } })
  expect(screen.queryByText(/more than you have/)).toBeNull()
  expect(screen.queryByText(/\b0\.00 CAD/)).toBeNull()
})

it('begins with the amount that was typed before, whichever comma it has', () => {
  renderScreen(
    { screen: InteracInputAmount, params: { assetId, method: DEPOSIT } },
    ...KNOWN,
    setDepositAmount('100,5'),
  )
  expect(screen.getByRole('textbox')).toHaveProperty('value', '100.5')
})

const openReview = (method: object, ...more: Parameters<typeof renderScreen>[1][]) =>
  renderScreen(
    {
      screen: InteracConfirmation,
      name: Routes.InteracConfirmation,
      params: { assetId, amount: 100, method },
    },
    ...KNOWN,
    ...more,
  )

it.each([
  ['a share', {}, '1.50', '98.50'],
  ['no more than its cap', { fee_max: '1' }, '1.00', '99.00'],
])('takes %s off what arrives', (_what, cap, fee, net) => {
  openReview({ ...DEPOSIT, ...cap })
  expect(screen.getByText(new RegExp(String.raw`\b${fee} CAD`))).toBeTruthy()
  expect(screen.getByText(new RegExp(String.raw`\b${net} CAD`))).toBeTruthy()
})

const swipe = () => fireEvent.click(screen.getByText('Swipe to confirm'))

it('takes no answer to an earlier request for its own', async () => {
  const { store } = openReview(DEPOSIT)
  act(() => void store.dispatch(actions.createInteracDepositSuccess({})))
  expect(getCurrentRoute()?.name).toBe(Routes.InteracConfirmation)
  swipe()
  await act(async () => void store.dispatch(actions.createInteracDepositSuccess({})))
  // What the bank asks for, and not what is left of it after the fee.
  expect(getCurrentRoute()).toMatchObject({
    name: Routes.InteracSuccess,
    params: { formattedAmount: expect.stringMatching(/100\.00/) },
  })
})

it('lets a security key sign something new after each answer', () => {
  const settings = { tfa: { funds: { type: 'webauthn' } }, access_flags: { tfa_funds_add: true } }
  const sign = (challenge: string) =>
    setTfaChallenge(TfaId.Funds, { type: 'webauthn', challenge: { challenge } } as never)
  const { store, dispatched } = openReview(DEPOSIT, setAccountSettings(settings as never), sign('first'))
  const countLoads = () => dispatched.filter(({ type }) => type === loadTfaChallenge.type).length
  expect(countLoads()).toBe(1)

  swipe()
  expect(getCurrentRoute()).toMatchObject({
    name: Routes.FundingTfaInput,
    params: { challenge: { challenge: 'first' } },
  })
  act(() => emitTfaComplete('signed'))
  expect(dispatched.at(-1)?.type).toBe(loadTfaChallenge.type)
  expect(countLoads()).toBe(2)
  act(() => {
    store.dispatch(sign('second'))
    store.dispatch(actions.createInteracDepositFailed(API_GENERAL_PERMISSION_DENIED))
  })
  expect(getCurrentRoute()?.name).toBe(Routes.InteracConfirmation)
  swipe()
  expect(navigationService.getCurrentRoute()?.params).toMatchObject({ challenge: { challenge: 'second' } })
})
