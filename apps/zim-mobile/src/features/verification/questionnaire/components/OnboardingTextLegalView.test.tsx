import { fireEvent, screen } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { setFeatureFlags } from '@veltra/app-shared/appShared'
import { setAuthenticated, setCsrfAuth } from '@veltra/authentication/authActions'
import type { KycScreen } from '@veltra/onboarding/kyc/screen'
import { openZendesk, setZendeskError } from '@veltra/support/chat/actions'
import { OpenSupportService } from '@veltra/support/helpCentre/OpenSupportService'
import { renderScreen } from '../../../../testing'
import { OnboardingTextLegalView } from './OnboardingTextLegalView'

const TERMS = { flowName: 'europe_terms_of_service' } as KycScreen

it.each([
  ['the chat', undefined, [openZendesk()], 0],
  ['the form while the chat fails', 'Gone', [], 1],
])('leads who asks about the terms to %s', (_place, error, dispatchedByPress, forms) => {
  const openForm = vi.spyOn(OpenSupportService.prototype, 'openForm').mockResolvedValue()
  openForm.mockClear()
  const { dispatched } = renderScreen(
    { screen: () => <OnboardingTextLegalView kycScreen={TERMS} /> },
    setFeatureFlags({ enableInAppSupport: true }),
    setCsrfAuth('held'),
    setAuthenticated(true),
    setZendeskError(error),
  )
  fireEvent.click(screen.getByText('Ask us'))
  expect(dispatched).toEqual(dispatchedByPress)
  expect(openForm).toHaveBeenCalledTimes(forms)
})
