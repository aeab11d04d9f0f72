import { act, renderHook, waitFor } from '@testing-library/react'
import { beforeEach, expect, it, vi } from 'vitest'
import { changeSession } from '@veltra/framework/session'
import { setUpApp } from '@veltra/testing/renderScreen'
import { documentsOf, uploaded } from '../testing/documents'
import { readDocuments, uploadVwebDocument } from '../uploads/postDocumentsForm'
import { useDocumentProcessor } from './useDocumentProcessor'

vi.mock('../uploads/postDocumentsForm')

const ofOwner = (id: string) => uploaded(id, 'Identity', 'Passport', 'VERIFIED', { name: `ubo-${id}-a.jpg` })

beforeEach(() => {
  vi.clearAllMocks()
  vi.mocked(readDocuments).mockResolvedValue(documentsOf(ofOwner('1'), ofOwner('2')))
})

const open = async () => {
  const view = renderHook(
    ({ uboId }) =>
      useDocumentProcessor({
        country: 'DE',
        verificationFlow: 'ZimCorpUbo',
        dataDeps: { uboId },
        captureException: () => undefined,
      }),
    { wrapper: setUpApp().wrapper, initialProps: { uboId: '1' } },
  )
  await waitFor(() => expect(view.result.current.isIdle).toBe(true))
  return view
}

it('shows the documents of the owner that the host has chosen', async () => {
  const { result, rerender } = await open()
  const ids = () => result.current.data.documentsUploaded.map(({ id }) => id)
  expect(ids()).toEqual(['1'])
  rerender({ uboId: '2' })
  await waitFor(() => expect(ids()).toEqual(['2']))

  vi.mocked(uploadVwebDocument).mockRejectedValue(new Error('Network request failed'))
  act(() => result.current.uploadDocument(1, 11)([new Blob()]))
  rerender({ uboId: '1' })
  await waitFor(() => expect(ids()).toEqual(['1']))
})

it('uploads nothing for who signs in later', async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => undefined)
  const { result } = await open()
  act(changeSession)
  act(() => result.current.uploadDocument(1, 11)([new Blob()]))
  expect(uploadVwebDocument).not.toHaveBeenCalled()
})
