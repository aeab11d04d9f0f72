import { fireEvent, render, screen, waitFor } from '@testing-library/react'
import { beforeEach, expect, it, vi } from 'vitest'
import { readProfile, readSettings } from '@veltra/api/operations/account'
import type { UploadedDocument } from '@veltra/api/operations/documents'
import { startDocumentVerification } from '@veltra/api/operations/kyc'
import { getPowChallenge } from '@veltra/api/operations/proofOfWork'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { setUpApp } from '@veltra/testing/renderScreen'
import { documentsOf, uploaded } from '../testing/documents'
import { readDocuments, uploadVwebVendorDocument } from '../uploads/postDocumentsForm'
import type { VendorCaptureProps } from './initVendor'
import { makeSmartDocumentCapture } from './makeSmartDocumentCapture'
import type { Flags } from './useFlagsXPlatform'

vi.mock('@veltra/api/operations/account', { spy: true })
vi.mock('@veltra/api/operations/kyc', { spy: true })
vi.mock('@veltra/api/operations/proofOfWork', { spy: true })
vi.mock('@veltra/app-shared/tracking/trackEvent')
vi.mock('../uploads/postDocumentsForm')

const Persona = ({ inquiryId = '', onLoad, onComplete, onCancelHandler }: VendorCaptureProps) => (
  <>
    <button onClick={() => onComplete({ inquiryId })}>{inquiryId}</button>
    <button onClick={onCancelHandler}>Cancel {inquiryId}</button>
    <button onClick={onLoad}>Load {inquiryId}</button>
  </>
)
const captureException = vi.fn()
const { SmartDocumentRoleCapture } = makeSmartDocumentCapture({
  vendorFlowConfig: { Persona },
  observers: { captureException, trackingSession: { contextID: 'verify', sessionID: 'S' } },
})

let documents: UploadedDocument[]
/** What the exchange makes of the documents, in the order in which they come. */
let verdicts: string[]

const answer = (result: unknown) => ({ data: { result } }) as never

beforeEach(() => {
  vi.clearAllMocks()
  documents = []
  verdicts = []
  vi.mocked(readProfile).mockResolvedValue(answer({ country: 'DE' }))
  vi.mocked(readSettings).mockResolvedValue(answer({ kyc_flags: {} }))
  vi.mocked(getPowChallenge).mockResolvedValue(answer('0:a'))
  vi.mocked(startDocumentVerification).mockResolvedValue(
    answer({ vendor: 'Persona', config: { inquiry_ids: ['inq_1', 'inq_2'] } }),
  )
  vi.mocked(readDocuments).mockImplementation(async () => documentsOf(...documents))
  vi.mocked(uploadVwebVendorDocument).mockImplementation(async ({ docType, docFlowId }) => {
    const status = verdicts.shift() ?? 'VERIFIED'
    const isIdentity = docType === 1
    documents.push(
      uploaded(
        docFlowId,
        isIdentity ? 'Identity' : 'Residence',
        isIdentity ? 'Passport' : 'UtilityBill',
        status,
      ),
    )
    return documentsOf(...documents)
  })
})

const open = (allFlags?: () => Promise<Flags>) =>
  render(
    <SmartDocumentRoleCapture
      documentRole="Intermediate"
      allFlags={allFlags}
      FallbackCapture={() => <p>Camera</p>}
      Loading={() => <p>Loading</p>}
      views={{
        LoadingDefaultView: ({ Loading }) => Loading && <Loading />,
        UploadingOrProcessingView: () => <p>Busy</p>,
        SuccessView: () => <p>Thanks</p>,
        ErrorView: ({ bodyCopyLangKey }) => <p>{bodyCopyLangKey.split(':').at(-1)}</p>,
        WrapperView: ({ children }) => children,
      }}
      makeRetryButton={retry => <button onClick={retry}>Again</button>}
    />,
    { wrapper: setUpApp().wrapper },
  )

it('has a vendor collect one document after the other, each in its own inquiry', async () => {
  open()
  await screen.findByText('Loading')
  fireEvent.click(await screen.findByText('inq_1'))
  fireEvent.click(await screen.findByText('inq_2'))
  await screen.findByText('Thanks')
  expect(
    vi.mocked(uploadVwebVendorDocument).mock.calls.map(([{ docType, docFlowId }]) => [docType, docFlowId]),
  ).toEqual([
    [1, 'inq_1'],
    [2, 'inq_2'],
  ])
  expect(screen.queryByText('Busy')).toBeNull()
  expect(trackEvent).toHaveBeenCalledWith(
    'DocumentRoleCapture',
    expect.objectContaining({ subEvent: 'COMPLETE_VENDOR_FLOW', vendor: 'Persona', sessionID: 'S' }),
  )
})

it('hands in again what didn’t get through', async () => {
  vi.mocked(uploadVwebVendorDocument).mockRejectedValueOnce(new Error('Network request failed'))
  open()
  fireEvent.click(await screen.findByText('inq_1'))
  fireEvent.click(await screen.findByText('Again'))
  await screen.findByText('inq_2')
  await waitFor(() => expect(screen.queryByText('Again')).toBeNull())
  expect(documents).toHaveLength(1)
})

it('asks for a reload when the exchange refuses a document, as its inquiry is used up', async () => {
  verdicts = ['FAILED']
  open()
  fireEvent.click(await screen.findByText('inq_1'))
  await screen.findByText('Reload')
  expect(screen.queryByText('Busy')).toBeNull()
})

it('offers the app’s own camera to who cancels', async () => {
  vi.spyOn(console, 'info').mockImplementation(() => undefined)
  open()
  fireEvent.click(await screen.findByText('Cancel inq_1'))
  await screen.findByText('Camera')
})

it('takes the pictures itself when the exchange names no vendor', async () => {
  vi.mocked(startDocumentVerification).mockResolvedValue(answer({}))
  open()
  await screen.findByText('Camera')
})

it('asks for no vendor where the host’s own capture is tried out', async () => {
  open(async () => ({ documentCaptureWithoutVendor: ['DE'] }))
  await screen.findByText('Camera')
  expect(startDocumentVerification).not.toHaveBeenCalled()
})
