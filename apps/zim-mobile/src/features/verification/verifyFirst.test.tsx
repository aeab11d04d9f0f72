import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import { expect, it } from 'vitest'
import type { AccountSettings } from '@veltra/api/operations/accountRecords'
import type { DocumentsRecord } from '@veltra/api/operations/documents'
import { setFeatureFlags } from '@veltra/app-shared/appShared'
import { setVerificationFlowOrigin } from '@veltra/app-shared/appState/actions'
import { setAuthenticated, setCsrfAuth } from '@veltra/authentication/auth'
import { markLoadingFailed } from '@veltra/framework/loading'
import { setAssets } from '@veltra/market-data/assets/actions'
import { getCurrentRoute, navigationService } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import { setTierTable } from '@veltra/onboarding/state/tierTableActions'
import * as verification from '@veltra/onboarding/state/verificationActions'
import { getCurrentDialog } from '@veltra/platform/dialogs'
import { setAccountProfile, setAccountSettings } from '@veltra/user-account/actions'
import { renderScreen } from '../../testing'
import './deeplink/VerificationDeeplinkView'
import './panels/additionalVerification'
import './panels/VerifyAsBusinessPanel'
import './screens/VerificationAbandonPanel'

/** Has handed in a document that stands like this. */
const signedIn = (document?: string) => [
  setFeatureFlags({ ENABLE_NATIVE_ONBOARDING: true }),
  setCsrfAuth('token'),
  setAuthenticated(true, 'a'),
  setAccountSettings({} as AccountSettings),
  setAccountProfile({ tier: 2, tier_verifiable: true, tier_bucket: 'incomplete', first_name: 'Olga' }),
  verification.setDocuments({
    documents_uploaded: document ? [{ id: 'a', status: document, type_key: 1, type_code: 'Identity' }] : [],
    documents_required: { 3: [{ key: 1, code: 'Identity', sub_types: [] }] },
  } as object as DocumentsRecord),
]
const press = async (name: string) => fireEvent.click(await screen.findByRole('button', { name }))

it.each([
  ['EUR', undefined, 'Verify to deposit money', 'Continue verification'],
  ['XBT', undefined, 'Verify to deposit crypto', 'Continue verification'],
  ['EUR', 'REVIEW', 'We’re still verifying you', 'See how it stands'],
  ['XBT', 'FAILED', 'We couldn’t verify you', 'See what is missing'],
])(
  'says before a deposit of %s what to do about a document that is %s',
  async (assetId, document, title, button) => {
    renderScreen(
      { name: Routes.DepositAdditionalVerificationPanel, params: { assetId } },
      setAssets([{ asset: 'EUR' }] as never, 'currency'),
      ...signedIn(document),
    )
    await screen.findByText(title)
    const buttons = screen.getAllByRole('button').map(it => it.textContent)
    expect(buttons.filter(Boolean)).toEqual(document ? [button] : [button, 'Verify later'])
  },
)

it('offers another try when nobody can tell how the verification stands', async () => {
  const actions = signedIn()
  const documents = actions.pop()
  const failed = markLoadingFailed(verification.getDocuments.type)
  const { store, dispatched } = renderScreen(
    { name: Routes.DepositAdditionalVerificationPanel, params: { assetId: 'XBT' } },
    ...actions,
    failed,
  )
  await press('Try again')
  expect(dispatched).toContainEqual(verification.loadDocuments())
  act(() => void (documents && store.dispatch(documents)))
  await screen.findByRole('button', { name: 'Continue verification' })
})

it('leads a link into the verification on only once nothing lies above it any more', async () => {
  const { store } = renderScreen({ name: Routes.VerificationDeeplinkingView })
  const routes = [Routes.Root, Routes.VerificationDeeplinkingView, Routes.Settings].map(name => ({ name }))
  act(() => navigationService.reset({ index: 2, routes }))
  act(() => signedIn().forEach(store.dispatch))
  await act(async () => undefined)
  expect(getCurrentRoute()?.name).toBe(Routes.Settings)
  act(() => navigationService.goBack())
  await waitFor(() => expect(getCurrentRoute()?.name).toBe(Routes.Onboarding))
})

it('says each time when an account could not become that of a business', async () => {
  const { store } = renderScreen({ name: 'VerifyAsBusinessPanel' })
  for (const _try of [1, 2]) {
    await press('Continue')
    act(() => void store.dispatch(verification.setConvertAccountToCorporateError({ message: 'No' })))
    await waitFor(() => expect(getCurrentDialog()?.title).toBe('That didn’t work'))
    act(() => getCurrentDialog()?.press({ text: 'OK' }))
  }
  expect(getCurrentRoute()?.name).toBe('VerifyAsBusinessPanel')
})

it.each([
  ['OnboardingName', true, {}, ['Address']],
  ['OnboardingName', true, { requirements: { fields: ['ssn'] } }, ['Address', 'Social security number']],
  ['OnboardingSSN', false, {}, ['Address']],
  // The documents are all that is left.
  ['OnboardingSSN', true, {}, []],
])('lists what leaving from %s loses, for a quick verification %s', async (below, isExpress, tier2, lost) => {
  const name = 'VerificationAbandonPanel'
  const params = { intlPrefix: 'ONBOARDING.NAME', section: 'VERIFICATION_TIER_2' } as const
  const { dispatched } = renderScreen(
    { name, params },
    setAccountSettings({ kyc_flags: { user_kyc_tier2_fiat_applicant: isExpress } } as AccountSettings),
    setTierTable([{}, tier2], 'US'),
  )
  act(() => navigationService.reset({ index: 1, routes: [{ name: below }, { name, params }] }))
  const leave = await screen.findByRole('button', { name: 'Leave' })
  const steps = ['Address', 'Social security number', 'Occupation']
  expect(steps.filter(step => screen.queryByText(step))).toEqual(lost)
  fireEvent.click(leave)
  await waitFor(() => expect(dispatched).toContainEqual(setVerificationFlowOrigin()))
  expect(dispatched.some(({ type }) => type === verification.cancelVerification.type)).toBe(lost.length > 0)
})
