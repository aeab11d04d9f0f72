import { focusManager, onlineManager } from '@tanstack/react-query'
import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import { afterEach, expect, it, vi } from 'vitest'
import { getDocuments, uploadDocument, type DocumentsRecord } from '@veltra/api/operations/documents'
import { startDocumentVerification } from '@veltra/api/operations/kyc'
import { getPowChallenge } from '@veltra/api/operations/proofOfWork'
import { setOnboardingConfig } from '@veltra/onboarding/configuration'
import type { VendorCaptureProps } from '@veltra/onboarding/document-library/vendor/initVendor'
import { makeSmartDocumentCapture } from '@veltra/onboarding/document-library/vendor/makeSmartDocumentCapture'
import { setDocuments } from '@veltra/onboarding/state/verificationActions'
import { renderScreen } from '../../../testing'
import '../views'

vi.mock('@veltra/api/operations/documents', { spy: true })
vi.mock('@veltra/api/operations/kyc', { spy: true })
vi.mock('@veltra/api/operations/proofOfWork', { spy: true })
vi.mock('@veltra/platform/camera', () => ({
  hasFlash: false,
  useCameraPermission: () => [{ status: 'granted', granted: true }],
  Camera: () => null,
}))

const Persona = ({ inquiryId = '', onComplete }: VendorCaptureProps) => (
  <button onClick={() => onComplete({ inquiryId })}>{inquiryId}</button>
)
const { SmartDocumentCapture } = makeSmartDocumentCapture({
  vendorFlowConfig: { Persona },
  observers: { captureException: () => undefined },
})

const DOCUMENTS = { documents_uploaded: [], documents_required: {} } as object as DocumentsRecord

const open = (start: object, challenge: string) => {
  setOnboardingConfig({ smartDocumentCapture: SmartDocumentCapture })
  vi.mocked(getPowChallenge).mockResolvedValue({ data: { result: challenge } } as never)
  vi.mocked(startDocumentVerification).mockResolvedValue({ data: { result: start } } as never)
  renderScreen(
    { name: 'OnboardingUploadDocument', params: { documentType: 1, documentSubType: 89 } },
    setDocuments(DOCUMENTS),
  )
}
afterEach(() => setOnboardingConfig({ smartDocumentCapture: undefined }))

const BY_PERSONA = { vendor: 'Persona', config: { inquiry_ids: ['inq_1'] } }

it('hands in what a vendor has collected, without a picture of its own', async () => {
  vi.mocked(uploadDocument).mockResolvedValue({} as never)
  vi.mocked(getDocuments).mockResolvedValue({ data: { result: DOCUMENTS } } as never)
  open(BY_PERSONA, '0:a')
  fireEvent.click(await screen.findByText('inq_1'))
  await waitFor(() => expect(uploadDocument).toHaveBeenCalledTimes(1))
  expect(vi.mocked(uploadDocument).mock.calls[0]?.[0].payload).toEqual({
    type: 1,
    sub_type: 89,
    flow_id: 'inq_1',
    method: 2,
  })
})

it.each([
  ['the exchange names none', { id: 'a' }, '0:a'],
  ['the app can’t show it', { ...BY_PERSONA, vendor: 'Other' }, '0:a'],
  ['the puzzle before it can’t be solved', BY_PERSONA, 'unknown'],
])('asks for the kind of document, to photograph it itself, when %s', async (_why, start, challenge) => {
  open(start, challenge)
  await screen.findByText('Identity card')
})

it('asks for no vendor any more once the app takes the pictures itself', async () => {
  open({}, '0:a')
  vi.mocked(startDocumentVerification).mockRejectedValue(new Error('Network request failed'))
  await screen.findByText('Identity card', {}, { timeout: 5000 })
  vi.mocked(startDocumentVerification).mockClear()
  await act(async () => {
    for (const isThere of [false, true]) {
      onlineManager.setOnline(isThere)
      focusManager.setFocused(isThere)
    }
  })
  expect(startDocumentVerification).not.toHaveBeenCalled()
})
