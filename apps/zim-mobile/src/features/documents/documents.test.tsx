import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import { useImperativeHandle, type Ref } from 'react'
import { beforeEach, expect, it, vi } from 'vitest'
import type { AccountSettings } from '@veltra/api/operations/accountRecords'
import {
  getDocuments,
  uploadDocument,
  type DocumentsRecord,
  type UploadedDocument,
} from '@veltra/api/operations/documents'
import { ToastService } from '@veltra/common-components/toast'
import { changeSession } from '@veltra/framework/session'
import { getCurrentRoute, navigationService } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import { setDocuments } from '@veltra/onboarding/state/verificationActions'
import type { CameraHandle } from '@veltra/platform/camera'
import { getCurrentDialog } from '@veltra/platform/dialogs'
import { deleteFile } from '@veltra/platform/files'
import { pickPhoto } from '@veltra/platform/pickers'
import { resizePicture } from '@veltra/platform/pictures'
import { setAccountProfile, setAccountSettings } from '@veltra/user-account/actions'
import { renderScreen } from '../../testing'
import { fitPicture } from './pick/fitPicture'
import { uploadDocument as handIn } from './upload/uploadDocument'
import './views'

vi.mock('@veltra/api/operations/documents', { spy: true })
vi.mock('@veltra/platform/pictures')
vi.mock('@veltra/platform/pickers', { spy: true })
vi.mock('@veltra/platform/files', () => ({
  deleteFile: vi.fn(async () => undefined),
  toFormFile: async ({ uri }: { uri: string }) => new File([], uri),
}))
const camera = vi.hoisted(() => ({ pictures: 0 }))
vi.mock('@veltra/platform/camera', () => ({
  hasFlash: false,
  useCameraPermission: () => [{ status: 'granted', granted: true }],
  Camera: ({ ref }: { ref: Ref<CameraHandle> }) => {
    useImperativeHandle(ref, () => ({
      takePicture: async () => ({ uri: `picture${++camera.pictures}`, width: 900, height: 1200 }),
      pause: () => undefined,
      resume: () => undefined,
    }))
    return null
  },
}))

const REQUIRED = [
  { key: 1, code: 'Identity', sub_types: [{ key: 13, requires_back: true }] },
  { key: 2, code: 'Residence', sub_types: [{ key: 31, requires_back: false }] },
]
const recordOf = (...uploads: Partial<UploadedDocument>[]) =>
  ({
    documents_uploaded: uploads,
    documents_required: { 3: REQUIRED },
    // The exchange needn't set every limit.
    file_upload_restrictions: { width_min: 600 },
  }) as object as DocumentsRecord
const ID = { id: 'a', type_key: 1, type_code: 'Identity', sub_type_key: 11 }
const BILL = { id: 'b', type_key: 2, type_code: 'Residence', sub_type_key: 31 }

const answerWith = (record: DocumentsRecord) =>
  vi.mocked(getDocuments).mockResolvedValue({ data: { result: record } } as never)
const sent = () => vi.mocked(uploadDocument).mock.calls.map(([{ payload }]) => payload as FormData)

beforeEach(() => {
  vi.clearAllMocks()
  camera.pictures = 0
  changeSession()
  answerWith(recordOf({ ...ID, status: 'REVIEW' }))
  vi.mocked(uploadDocument).mockResolvedValue({} as never)
})

const press = async (name: string) => {
  const button = await screen.findByRole('button', { name })
  // A button that has just been enabled takes no press before its effects have run.
  await act(async () => undefined)
  fireEvent.click(button)
}
const photograph = (documentType: 1 | 2, documentSubType: number) =>
  renderScreen({ name: 'OnboardingUploadDocument', params: { documentType, documentSubType } })

it('photographs both sides once it knows that the exchange wants to see them, and keeps neither', async () => {
  const { store } = photograph(1, 13)
  await screen.findByRole('progressbar')
  expect(screen.queryByRole('button', { name: 'Take photo' })).toBeNull()
  act(() => void store.dispatch(setDocuments(recordOf())))
  await press('Take photo')
  await press('Use it, and turn over')
  await press('Take photo')
  await press('Use this picture')
  await waitFor(() => expect(getCurrentRoute()?.name).toBe('OnboardingSelectProofOfResidenceType'))
  const fields = [...(sent()[0] ?? [])].map(([name, value]) => [
    name,
    value instanceof File ? value.name : value,
  ])
  expect(Object.fromEntries(fields)).toEqual({
    type: '1',
    sub_type: '13',
    back_sub_type: '14',
    front: 'picture1',
    back: 'picture2',
  })
  await waitFor(() => expect(vi.mocked(deleteFile).mock.calls.flat()).toEqual(['picture1', 'picture2']))
})

it('lets who has chosen a photo of the front choose that of the back, too', async () => {
  vi.mocked(pickPhoto).mockResolvedValue({ uri: 'back', width: 900, height: 1200 })
  const params = { documentType: 1, documentSubType: 13, galleryPhotoUri: 'front' } as const
  renderScreen({ name: 'OnboardingUploadDocument', params }, setDocuments(recordOf()))
  await press('Use it, and turn over')
  await press('Take photo')
  await press('Use this picture')
  await waitFor(() => expect(sent()[0]?.get('back')).toMatchObject({ name: 'back' }))
})

const chooseBill = () =>
  renderScreen(
    {
      name: 'OnboardingConfirmFileUploadPanel',
      params: { documentTypeKey: 2, documentSubTypeKey: 31, fileName: 'May.pdf', fileUri: 'May' },
    },
    setDocuments(recordOf({ ...BILL, id: 'old', status: 'FAILED' })),
  )

it.each([
  ['once when it has arrived', 1, 'REVIEW'],
  ['again when it was refused meanwhile', 2, 'INVALID'],
  ['again when it never arrived', 2, undefined],
])('sends a document whose answer got lost %s', async (_how, times, status) => {
  chooseBill()
  vi.mocked(uploadDocument).mockRejectedValueOnce(new Error('Network request failed'))
  await press('Send')
  answerWith(recordOf({ ...BILL, id: 'old', status: 'FAILED' }, ...(status ? [{ ...BILL, status }] : [])))
  await press('Try again')
  await waitFor(() => expect(getCurrentRoute()?.name).not.toBe('OnboardingConfirmFileUploadPanel'))
  expect(sent()).toHaveLength(times)
})

it('says that the first file has arrived to who chooses another after its answer got lost', async () => {
  const show = vi.spyOn(ToastService, 'show')
  const steps = { known: [], checkSession: () => {}, onProgress: () => {} }
  const bill = { documentType: 2, documentSubType: 31 } as const
  vi.mocked(uploadDocument).mockRejectedValueOnce(new Error('Network request failed'))
  await expect(handIn({ ...bill, documentUri: 'April' }, steps)).rejects.toThrow()
  answerWith(recordOf({ ...BILL, status: 'REVIEW' }))
  chooseBill()
  await press('Send')
  await waitFor(() =>
    expect(show).toHaveBeenCalledWith(expect.objectContaining({ title: 'Your first file has arrived' })),
  )
  expect(sent()).toHaveLength(1)
})

it('only reads again when no more than the reading has failed', async () => {
  chooseBill()
  vi.mocked(getDocuments).mockRejectedValueOnce(new Error('Network request failed'))
  await press('Send')
  await press('Try again')
  await waitFor(() => expect(getCurrentRoute()?.name).not.toBe('OnboardingConfirmFileUploadPanel'))
  expect(sent()).toHaveLength(1)
})

it('doesn’t wait for ever to learn how an upload went', async () => {
  vi.useFakeTimers()
  vi.mocked(getDocuments).mockReturnValue(new Promise(() => {}))
  const steps = { known: [], checkSession: () => {}, onProgress: () => {} }
  const upload = handIn({ documentType: 1, documentSubType: 11, flowId: 'a' }, steps)
  const failure = expect(upload).rejects.toThrow()
  await vi.advanceTimersByTimeAsync(20_000)
  vi.useRealTimers()
  await failure
})

it('keeps a document from whoever signs in while it is asked whether to send it again', async () => {
  const { store } = photograph(2, 31)
  act(() => void store.dispatch(setDocuments(recordOf())))
  vi.mocked(uploadDocument).mockRejectedValueOnce(new Error('Network request failed'))
  await press('Take photo')
  await press('Use this picture')
  await waitFor(() => expect(getCurrentDialog()).toBeTruthy())
  const retry = getCurrentDialog()?.buttons.at(-1)
  act(changeSession)
  await waitFor(() => expect(getCurrentDialog()).toBeUndefined())
  expect(retry?.text).toBe('Try again')
  expect(sent()).toHaveLength(1)
  expect(getCurrentRoute()?.name).toBe('OnboardingUploadDocument')
})

it('leaves open what the user has opened meanwhile, and leads on when they return', async () => {
  chooseBill()
  let arrive = (_answer: never) => undefined as void
  vi.mocked(uploadDocument).mockReturnValue(new Promise(resolve => (arrive = resolve)))
  await press('Send')
  await waitFor(() => expect(sent()).toHaveLength(1))
  act(() => navigationService.navigate(Routes.Settings))
  await act(async () => arrive({} as never))
  expect(getCurrentRoute()?.name).toBe(Routes.Settings)
  act(() => navigationService.goBack())
  await waitFor(() => expect(getCurrentRoute()?.name).toBe(Routes.AccountUploadingDocumentsSuccess))
})

it.each([
  [4000, 3000, [1333, 1000]],
  [900, 1000, undefined],
  [1900, 800, undefined],
])('makes a picture of %i by %i as small as it has to be', async (width, height, size) => {
  vi.mocked(resizePicture).mockImplementation(async (uri, fitted) => ({ uri, ...fitted }))
  await fitPicture({ uri: 'large', width, height }, { width: 2000, height: 1000 })
  const sizes = vi.mocked(resizePicture).mock.calls.map(([, fitted]) => [fitted.width, fitted.height])
  expect(sizes).toEqual(size ? [size] : [])
})

it('keeps no picture that can’t be made smaller', async () => {
  vi.mocked(resizePicture).mockRejectedValueOnce(new Error('Out of memory'))
  const fitting = fitPicture({ uri: 'large', width: 9000, height: 9000 }, { width: 2000, height: 1000 })
  await expect(fitting).rejects.toThrow('Out of memory')
  await waitFor(() => expect(deleteFile).toHaveBeenCalledWith('large'))
})

it('names the newest document of each kind, and why one was refused', async () => {
  renderScreen(
    { name: Routes.AccountVerifyingPanel },
    setDocuments(
      recordOf(
        { ...BILL, status: 'FAILED', error_reasons: ['document:expired'], upload_timestamp: 2 },
        { ...BILL, id: 'old', sub_type_key: 32, status: 'FAILED', upload_timestamp: 1 },
        { ...ID, status: 'REVIEW', upload_timestamp: 1 },
        { ...ID, id: 'back', backof: 'a', sub_type_key: 14, status: 'FAILED', upload_timestamp: 3 },
      ),
    ),
  )
  await screen.findByText('Your utility bill has expired. Send one that is still valid.')
  expect(
    screen
      .getAllByText(/^(Passport|Utility bill|Bank statement|In review|Failed)$/)
      .map(it => it.textContent),
  ).toEqual(['Passport', 'In review', 'Utility bill', 'Failed'])
})

it('says why it asks for a document once more', async () => {
  const refused = { ...ID, status: 'FAILED', error_reasons: ['document:blurred'] }
  renderScreen({ name: 'OnboardingSelectIdType' }, setDocuments(recordOf(refused)))
  await screen.findByText('Your passport is blurred. Take a sharper picture.')
})

it('tells who turns out to be verified what they can do now', async () => {
  const { store } = renderScreen(
    { name: Routes.AccountVerifyingPanel },
    setAccountProfile({ country: 'DE', first_name: 'Olga', tier: 2, tier_bucket: 'incomplete' }),
    setAccountSettings({} as AccountSettings),
    setDocuments(recordOf({ ...ID, status: 'REVIEW' })),
  )
  await screen.findByText('In review')
  act(() => void store.dispatch(setAccountProfile({ country: 'DE', tier: 3, tier_bucket: 'intermediate' })))
  await waitFor(() => expect(getCurrentRoute()?.name).toBe(Routes.AccountVerified))
})

it('shows who was verified before how the documents stand that were asked for again', async () => {
  renderScreen(
    { name: Routes.AccountVerifyingPanel },
    setAccountProfile({ country: 'ES', tier: 3, tier_bucket: 'intermediate' }),
    setAccountSettings({} as AccountSettings),
    setDocuments(recordOf({ ...ID, status: 'REVIEW' })),
  )
  await screen.findByText('In review')
  expect(getCurrentRoute()?.name).toBe(Routes.AccountVerifyingPanel)
})
