import { expect, it, vi } from 'vitest'
import { getDocumentFlow } from '../flows/getDocumentFlow'
import { isCategorySubmitted } from '../records/categories'
import type { DocSubTypeCode, DocTypeCode } from '../records/codes'
import type { UserDocuments } from '../records/documents'
import type { ProcessorContext } from '../records/processor'
import { createRequirement } from '../requirements/documentRequirements'
import { generateRequiredDocuments } from '../requirements/generateRequiredDocuments'
import { contextOf, documentsOf, uploaded } from '../testing/documents'
import { getDocumentsUploadedStates } from './getDocumentsUploadedStates'
import { shouldStopPolling } from './polling'
import { recomputeProcessorDocumentsRequired } from './recomputeProcessorDocumentsRequired'

type Row = Parameters<typeof uploaded>

const readStates = (docs: UserDocuments, more?: Partial<ProcessorContext>) =>
  getDocumentsUploadedStates({ docs, ctx: contextOf(more) })

const idsOf = (byType: Readonly<Record<number, readonly { id: string }[]>>) =>
  Object.values(byType).flatMap(documents => documents.map(({ id }) => id))

it.each<[what: string, row: Row, isFinal: boolean | undefined]>([
  ['is accepted', ['A', 'Identity', 'Passport', 'VERIFIED'], true],
  ['is refused', ['A', 'Identity', 'Passport', 'INVALID'], true],
  ['has just come', ['A', 'Identity', 'Passport', 'UNPROCESSED', { flags: 'AUTOMATIC' }], false],
  ['is with people', ['A', 'Identity', 'Passport', 'CHECK', { flags: 'MANUAL' }], true],
  ['has passed the automatic check', ['A', 'Identity', 'Passport', 'REVIEW', { flags: 'AUTOMATIC' }], true],
  [
    'has not passed the automatic check',
    ['A', 'Identity', 'Passport', 'REVIEW', { flags: 'AUTOMATIC', error_reasons: ['Blurred'] }],
    false,
  ],
  ['is of the exchange', ['RESERVED-1', 'Identity', 'Passport', 'VERIFIED'], undefined],
  ['nobody has asked for', ['A', 'Identity', 'IDCard', 'VERIFIED'], undefined],
])('sorts a document that %s', (_what, row, isFinal) => {
  const { final, pending } = readStates(documentsOf(uploaded(...row)))
  expect([idsOf(final).length, idsOf(pending).length]).toEqual([
    Number(isFinal === true),
    Number(isFinal === false),
  ])
})

it('counts the fronts in review, and waits for no more than the limit', () => {
  const review = (id: string, backof?: string) =>
    uploaded(id, 'Identity', 'DriversLicense', 'REVIEW', { backof })
  const docs = documentsOf(review('A'), review('B', 'A'), review('C'))
  const { reviewAttempts, pending, final } = readStates(docs, { options: { maxDocsInReview: 2 } })
  expect(reviewAttempts).toEqual({ 1: 2 })
  expect([idsOf(pending), idsOf(final)]).toEqual([['A', 'B'], ['C']])
})

/** What a user has to do who has uploaded these documents. */
const require = (docs: UserDocuments, more?: Partial<ProcessorContext>) => {
  const context = contextOf(more)
  const { applyingTier, getDocumentsRequirements } = getDocumentFlow(
    context.country,
    context.verificationFlow,
  )
  const table = getDocumentsRequirements(docs, context)
  const documentsRequired = generateRequiredDocuments((_key, text) => text, applyingTier, table)
  const ctx = { ...context, documentsRequired }
  return recomputeProcessorDocumentsRequired(ctx, getDocumentsUploadedStates({ docs, ctx }))
}

const BILL = uploaded('BILL', 'Residence', 'UtilityBill', 'VERIFIED')

it.each<[what: string, rows: Row[], isDone: boolean]>([
  ['a passport', [['A', 'Identity', 'Passport', 'VERIFIED']], true],
  ['a refused passport', [['A', 'Identity', 'Passport', 'FAILED']], false],
  [
    'a refused passport and a new one',
    [
      ['A', 'Identity', 'Passport', 'FAILED'],
      ['B', 'Identity', 'Passport', 'VERIFIED'],
    ],
    true,
  ],
  ['a card without its back', [['A', 'Identity', 'DriversLicense', 'VERIFIED']], false],
  [
    'a card with its back',
    [
      ['A', 'Identity', 'DriversLicense', 'VERIFIED'],
      ['B', 'Identity', 'DriversLicense', 'VERIFIED', { backof: 'A' }],
    ],
    true,
  ],
  [
    'a new card with the back of the old one',
    [
      ['A', 'Identity', 'DriversLicense', 'FAILED'],
      ['B', 'Identity', 'DriversLicense', 'FAILED', { backof: 'A' }],
      ['C', 'Identity', 'DriversLicense', 'VERIFIED'],
    ],
    false,
  ],
])('knows whether %s is all that it takes, beside a bill', (_what, rows, isDone) => {
  const required = require(documentsOf(...rows.map(row => uploaded(...row)), BILL))
  expect(required.allDocsUploaded).toBe(isDone)
  expect(isCategorySubmitted(required.categories[0]!)).toBe(isDone)
})

it('takes one picture of a face for the other', () => {
  const docs = documentsOf(uploaded('A', 'IDVerification', 'IDHeadshot', 'VERIFIED'))
  const documentsRequired = { 3: [createRequirement('IDVerification', { Selfie: 'front' })] }
  expect(require({ ...docs, documentsRequired })).toMatchObject({ complete: true, allDocsUploaded: true })
})

it.each<[uploads: [DocTypeCode, DocSubTypeCode][], left: string[], lacking: string, isDone: boolean]>([
  [[], ['Identity', 'Residence', 'SecondaryID'], '', false],
  [[['Identity', 'DriversLicense']], ['Identity', 'SecondaryID'], 'DriversLicense', false],
  [
    [
      ['Identity', 'IDCard'],
      ['SecondaryID', 'UtilityBill'],
    ],
    ['Identity', 'SecondaryID'],
    '',
    true,
  ],
  [
    [
      ['Identity', 'Passport'],
      ['Residence', 'UtilityBill'],
    ],
    ['Identity', 'Residence', 'SecondaryID'],
    'UtilityBill',
    false,
  ],
])('asks in Japan, after %j, for %j', (uploads, left, lacking, isDone) => {
  const documents = uploads.map(([type, subType], index) => uploaded(`${index}`, type, subType, 'VERIFIED'))
  const { categories, allDocsUploaded } = require(documentsOf(...documents), { country: 'JP' })
  expect(categories.map(({ type }) => type)).toEqual(left)
  expect(categories.at(-1)?.items.some(({ type }) => type === lacking)).toBe(false)
  expect(allDocsUploaded).toBe(isDone)
})

const OLD: Row = ['OLD', 'Identity', 'Passport', 'VERIFIED']

it.each<[what: string, row: Row, vendor: string | undefined, stops: boolean]>([
  ['nothing new has come', OLD, undefined, false],
  ['another form has come', ['A', 'Identity', 'IDCard', 'REVIEW'], undefined, false],
  [
    'the check goes on',
    ['A', 'Identity', 'Passport', 'UNPROCESSED', { flags: 'AUTOMATIC' }],
    undefined,
    false,
  ],
  ['people check', ['A', 'Identity', 'Passport', 'UNPROCESSED', { flags: 'MANUAL' }], undefined, true],
  ['the check is done', ['A', 'Identity', 'Passport', 'FAILED'], undefined, true],
  ['a vendor’s document is unprocessed', ['A', 'Identity', 'IDCard', 'UNPROCESSED'], 'Persona', false],
  ['a vendor’s document is in review', ['A', 'Identity', 'IDCard', 'REVIEW'], 'Persona', true],
])('asks on about an upload or not when %s', (_what, row, vendor, stops) => {
  const context = contextOf({
    vendor,
    uploadingDocTypeKey: 1,
    uploadingDocSubTypeKey: 11,
    initialUploadedDocuments: documentsOf(uploaded(...OLD)).documentsUploaded,
  })
  const data = documentsOf(uploaded(...OLD), uploaded(...row))
  expect(shouldStopPolling(context, { type: 'done.invoke.pollDocuments', data })).toBe(stops)
  expect(shouldStopPolling(context, { type: 'done.invoke.getInitialDocuments', data })).toBe(false)
})

it('reports a limit that lets nobody upload, and goes by its own', () => {
  vi.spyOn(console, 'error').mockImplementation(() => undefined)
  const captureException = vi.fn()
  const review = uploaded('A', 'Identity', 'Passport', 'CHECK')
  const { pending } = readStates(documentsOf(review), { options: { maxDocsInReview: 0 }, captureException })
  expect(idsOf(pending)).toEqual(['A'])
  expect(captureException).toHaveBeenCalledOnce()
})
