import { fireEvent, render, screen, waitFor } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import type { Asset } from '@veltra/api/operations/marketRecords'
import { ToastService } from '@veltra/common-components/toast'
import { setAssets } from '@veltra/market-data/assets/actions'
import { useAssetValueConvertPrice } from '@veltra/market-data/conversion/hooks'
import { setClipboardText } from '@veltra/platform/clipboard'
import { renderScreen, setUpApp } from '@veltra/testing/renderScreen'
import { setDepositLimits } from '../deposits/actions'
import type { FundingSDKMethod } from '../methods/types'
import { useFundingSDKMethodConfig } from '../sdk/flags'
import { useDepositLimitText } from '../useDepositLimitText'
import { CryptoFullAddress } from './CryptoFullAddress'
import { BaseDepositInstructionsView } from './DepositInstructions'
import { getFundingTitles } from './fundingTitles'

vi.mock('@veltra/platform/clipboard', { spy: true })
vi.mock('@veltra/market-data/conversion/hooks', { spy: true })
vi.mock('../sdk/flags', { spy: true })

const METHOD = {
  name: 'Ripple',
  asset: 'XRP',
  limits: { minimum: '20', maximum: '' },
  deposit_network_info: { network: 'XRP Ledger', confirmation_time: '~5' },
}

it('says what loses a deposit before it shows an address', async () => {
  const warnings = ['DEPOSIT_MAIN_WARNING', 'DEPOSIT_WARNING_NETWORK_WITH_TAG', 'UNKNOWN']
  vi.mocked(useFundingSDKMethodConfig).mockReturnValue({ warnings })
  const onConfirm = vi.fn()
  const draw = (method?: typeof METHOD) => () => (
    <BaseDepositInstructionsView
      asset="XRP"
      formatAsset={amount => `${amount} XRP`}
      method={
        method && ({ models: { method }, texts: { processingTime: '1 hour' } } as unknown as FundingSDKMethod)
      }
      onConfirm={onConfirm}
      onClose={() => {}}
      onSupport={() => {}}
    />
  )
  const { unmount } = renderScreen(draw(METHOD))
  for (const text of [
    'Only deposit XRP from the XRP Ledger network. Deposits from other networks will be lost.',
    'You must include the XRP tag when depositing.',
    'The minimum deposit is 20 XRP. Deposits below the minimum will be lost.',
    'Processing time is 1 hour.',
  ]) {
    expect(await screen.findByText(text)).toBeTruthy()
  }
  expect(screen.queryByText(/maximum/)).toBeNull()
  fireEvent.click(screen.getByText('I understand'))
  expect(onConfirm).toHaveBeenCalledOnce()
  unmount()

  renderScreen(draw())
  expect(screen.queryByText(/minimum/)).toBeNull()
  fireEvent.click(screen.getByText('I understand'))
  expect(onConfirm).toHaveBeenCalledOnce()
})

it('says that an address is copied only once it is', async () => {
  const show = vi.spyOn(ToastService, 'show')
  const write = vi.mocked(setClipboardText)
  render(<CryptoFullAddress address="bc1qar0srr" />, { wrapper: setUpApp().wrapper })
  write.mockRejectedValueOnce(new Error('Not allowed'))
  fireEvent.click(screen.getByLabelText('bc1qar0srr'))
  await waitFor(() => expect(write).toHaveBeenCalledTimes(1))
  write.mockResolvedValueOnce(undefined)
  fireEvent.click(screen.getByLabelText('bc1qar0srr'))
  await waitFor(() => expect(show.mock.calls).toMatchObject([[{ title: 'Address copied' }]]))
  expect(write.mock.lastCall).toEqual(['bc1qar0srr'])
})

it.each([
  ['SelectNetwork', { mode: 'deposit' }, 'DEPOSIT_ASSET', undefined],
  ['SelectNetwork', {}, 'WITHDRAW_ASSET', undefined],
  ['AddressMemoTagInput', { isEditing: true, isTag: true }, 'WITHDRAW_ASSET', 'EDIT_TAG'],
  ['AddressMemoTagInput', {}, 'WITHDRAW_ASSET', 'NEW_MEMO'],
  ['AddressDescription', {}, 'WITHDRAW_ASSET', 'NEW_ADDRESS_DESCRIPTION'],
  ['CryptoAddress', { network: 'Tron' }, 'DEPOSIT_ASSET', 'NETWORK'],
  ['CryptoAddress', {}, 'DEPOSIT_ASSET', undefined],
] as const)('names the screen %s', (variant, details, title, subtitle) => {
  const key = 'COMMON.TITLES.'
  expect(getFundingTitles(variant, details)).toEqual({
    title: key + title,
    ...(subtitle ? { subtitle: key + subtitle } : { subtitle: undefined }),
  })
})

const ASSETS = [
  { asset: 'EUR', name: 'Euro', virtual: false },
  { asset: 'USD', name: 'Dollar', virtual: false },
] as Asset[]
const LIMITS = {
  limit: { asset: 'USD', daily: '1000', weekly: '2150' },
  used: { daily: '250', weekly: '200' },
}

it.each([
  [{}, ''],
  [{ defaultToFormattedLimit: true }, 'Up to $750'],
  [{ defaultToFormattedLimit: true, expressTierWeeklyLimitsEnabled: true }, 'Up to $750'],
  [{ defaultToFormattedLimit: true }, 'Up to $1K daily', 'EUR', { used: { daily: '0', weekly: '0' } }],
  [{ max: 500, periodHours: 168 }, 'Up to €500 weekly'],
  [{ max: 500, periodHours: 720 }, 'Up to €500 monthly'],
  [{ max: 500, periodHours: 48 }, 'Up to $750'],
  [{ max: -2, periodHours: 24 }, 'Up to €0 daily'],
  [{ max: 750.55, periodHours: 24 }, 'Up to €750 daily'],
  [{ max: 999_975, periodHours: 24 }, 'Up to €999.9K daily'],
  [
    { defaultToFormattedLimit: true },
    'You’ve used up the limit of $1K for 24 hours',
    'EUR',
    { used: LIMITS.limit },
  ],
  [{ max: 3000, periodHours: 0 }, 'Up to $750', 'USD'],
  [{ max: 700, periodHours: 24 }, 'Up to €657', 'EUR', {}, 1.14],
])('tells how much can be deposited: %o, %s', (options, text, asset = 'EUR', more = {}, price = 0) => {
  if (price) vi.mocked(useAssetValueConvertPrice).mockReturnValue(price)
  const limits = setDepositLimits(asset, { ...LIMITS, ...more })
  const Limit = () => <p>{useDepositLimitText(asset, options).limitText}</p>
  renderScreen(Limit, setAssets(ASSETS, 'currency'), limits)
  expect(screen.getByRole('paragraph').textContent).toBe(text)
})
