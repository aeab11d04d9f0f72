import { expect, it, vi } from 'vitest'
import type { DocumentsRecord, UploadedDocument } from '@veltra/api/operations/documents'
import { startStore } from '@veltra/testing/startStore'
import { loadAccountProfile } from '@veltra/user-account/actions'
import { documentUploadComplete, verificationTier2Submitted } from '../state/verificationActions'
import { DOCUMENT_CODE_MAP, type DocumentType } from './documentTypes'
import { documentEffects } from './effects'
import { getMissingDocuments } from './getMissingDocuments'
import { allDocumentsHasFailed, groupDocumentsForVerification, hasInvalidOrFailedDocuments } from './review'

type Upload = readonly [type: DocumentType, status: string, subType?: number]

const documentsOf = (...uploads: Upload[]): DocumentsRecord => ({
  documents_uploaded: uploads.map(([type, status, subType = 11], index): UploadedDocument => ({
    id: String(index),
    status,
    type_key: type,
    type_code: DOCUMENT_CODE_MAP[type],
    sub_type_key: subType,
    sub_type_code: '',
    upload_timestamp: 100,
  })),
  documents_required: {
    3: ([1, 2, 3] as const).map(key => ({
      key,
      code: DOCUMENT_CODE_MAP[key],
      sub_types: [{ key: 13, requires_back: true }],
    })),
  },
  documents_optional: {},
})

it.each<[what: string, uploads: Upload[], missing: string[]]>([
  ['nothing yet', [], ['Identity', 'Residence', 'IDVerification']],
  [
    'two of three',
    [
      [1, 'REVIEW'],
      [2, 'VERIFIED'],
    ],
    ['IDVerification'],
  ],
  [
    'one that was refused',
    [
      [1, 'FAILED'],
      [2, 'CHECK'],
      [3, 'REVIEW'],
    ],
    ['Identity'],
  ],
  [
    'one that was refused, and a new one',
    [
      [1, 'FAILED'],
      [1, 'REVIEW'],
      [2, 'CHECK'],
      [3, 'REVIEW'],
    ],
    [],
  ],
  [
    'one that was sent twice',
    [
      [1, 'REVIEW'],
      [1, 'DUPLICATE'],
      [2, 'CHECK'],
    ],
    ['IDVerification'],
  ],
  ['a front without its back', [[1, 'REVIEW', 13]], ['Identity', 'Residence', 'IDVerification']],
  [
    'a front with a back',
    [
      [1, 'REVIEW', 13],
      [2, 'REVIEW'],
    ],
    ['IDVerification'],
  ],
])('asks for what is missing after %s', (_what, uploads, missing) => {
  const documents = documentsOf(...uploads)
  expect(getMissingDocuments(documents)).toEqual(missing)
  expect(getMissingDocuments(documents, 'Identity')).toEqual(missing.filter(code => code !== 'Identity'))
})

it('counts documents as under review only once all are there', () => {
  expect(groupDocumentsForVerification(documentsOf([1, 'REVIEW'], [2, 'REVIEW']))).toEqual([])
  const all = documentsOf([1, 'VERIFIED'], [2, 'FAILED'], [3, 'DUPLICATE'])
  expect(groupDocumentsForVerification(all).map(({ status }) => status)).toEqual(['FAILED', 'DUPLICATE'])
  expect([hasInvalidOrFailedDocuments(all), allDocumentsHasFailed(all)]).toEqual([true, false])
  expect(allDocumentsHasFailed(documentsOf([1, 'VERIFIED'], [2, 'FAILED'], [3, 'INVALID']))).toBe(true)
  expect(allDocumentsHasFailed(null)).toBe(false)
})

it('forgets that a document was refused once a newer one is verified', () => {
  const documents = documentsOf([1, 'FAILED'], [1, 'VERIFIED'], [2, 'REVIEW'], [3, 'VERIFIED'])
  expect(groupDocumentsForVerification(documents).map(({ status }) => status)).toEqual(['REVIEW'])
  expect(hasInvalidOrFailedDocuments(documents)).toBe(false)
})

it.each([verificationTier2Submitted(false), documentUploadComplete()])(
  'reads the account again once the exchange shows there what it was sent: $type',
  async sent => {
    vi.useFakeTimers()
    const { store, dispatched } = startStore(documentEffects)
    store.dispatch(sent)
    dispatched.length = 0
    await vi.advanceTimersByTimeAsync(5000)
    vi.useRealTimers()
    expect(dispatched).toContainEqual(loadAccountProfile())
  },
)
