import { expect, it } from 'vitest'
import type { UploadedDocument } from '@veltra/api/operations/documents'
import type { ProcessorContext, VerificationFlow } from '../records/processor'
import { createRequirement } from '../requirements/documentRequirements'
import { getDocumentsUploadedStates } from '../states/getDocumentsUploadedStates'
import { contextOf, documentsOf, uploaded } from '../testing/documents'
import { uaeOperateAfterUpload } from './emirates'
import { computeProcess, getDocumentFlow } from './getDocumentFlow'

const REGISTER = createRequirement('Business', { ShareholderRegister: 'front' })
const ofUbo = (id: string, more: Partial<UploadedDocument>) =>
  uploaded(id, 'Identity', 'Passport', 'VERIFIED', more)
const card = (id: string, more?: Partial<UploadedDocument>) =>
  uploaded(id, 'Identity', 'IDCard', 'REVIEW', more)

const EMIRATES = { tags: [{ EmiratesRequirement: 'id-1' }] }

it.each<
  [flow: VerificationFlow, documents: UploadedDocument[], more: Partial<ProcessorContext>, counted: string]
>([
  ['Emirates', [card('A'), card('B', EMIRATES), ofUbo('C', {})], { country: 'AE' }, 'BC'],
  ['Emirates', [card('B', EMIRATES), ofUbo('C', {})], { country: 'DE' }, 'C'],
  [
    'ZimCorpConditional',
    [uploaded('A', 'Business', 'ShareholderRegister', 'UNPROCESSED')],
    { dataDeps: { formValues: { uboOwners: ['Ann'] } } },
    'A',
  ],
  [
    'ZimCorpConditional',
    [uploaded('A', 'Business', 'ShareholderRegister', 'UNPROCESSED')],
    { dataDeps: {} },
    '',
  ],
  [
    'ZimCorpUbo',
    [
      ofUbo('A', { name: 'ubo-7-a.jpg' }),
      ofUbo('B', { tags: [{ UboId: 7 }] }),
      ofUbo('C', { name: 'ubo-77-a' }),
    ],
    { dataDeps: { uboId: 7 } },
    'AB',
  ],
  ['ZimCorpUbo', [ofUbo('A', { status: 'FAILED' }), ofUbo('B', { status: 'CHECK' })], {}, 'B'],
])('counts for %s, of %j with %j, %s', (verificationFlow, documents, more, counted) => {
  const ctx = contextOf({ verificationFlow, ...more })
  const { options } = computeProcess(ctx)
  const table = documentsOf(...documents)
  const read = { ...table, documentsRequired: { ...table.documentsRequired, 4: [REGISTER] } }
  const docs = options.documentsOverride?.(read, ctx.country, ctx.dataDeps, options) ?? read
  const { final, pending } = getDocumentsUploadedStates({ docs, ctx })
  const ids = [final, pending].flatMap(Object.values).flat() as { id: string }[]
  expect(
    ids
      .map(({ id }) => id)
      .sort()
      .join(''),
  ).toBe(counted)
})

it('marks a new identity card of the Emirates, as long as the exchange hasn’t', () => {
  const { documentsUploaded: initial } = documentsOf(card('A'), card('B'))
  const tagsOf = (isFromUpload: boolean, ...documents: UploadedDocument[]) =>
    uaeOperateAfterUpload(documentsOf(...documents), isFromUpload, initial).map(
      ({ tags }) => tags?.length ?? 0,
    )
  expect(tagsOf(false, card('A'), card('B'))).toEqual([0, 0])
  expect(tagsOf(false, card('A'), card('B'), card('C'), card('D'))).toEqual([0, 0, 1, 1])
  expect(tagsOf(true, card('A'), card('B'))).toEqual([1, 1])
  expect(tagsOf(true, card('A'), card('B', { tags: [{ Other: 1 }, { More: 2 }] }))).toEqual([0, 2])
})

it('puts the steps of a flow before those of the host', () => {
  const ofHost = () => undefined
  const { applyingTier, isCorp, options } = computeProcess({
    country: 'AE',
    verificationFlow: 'Emirates',
    options: { preUploadFile: ofHost, postUploadFile: ofHost },
  })
  expect([applyingTier, isCorp, options.postUploadFile]).toEqual([4, false, ofHost])
  expect(options.preUploadFile?.([], 1, 13, [])).toEqual({ files: [], ...EMIRATES })
  expect(getDocumentFlow('JP', 'ZimCorpUbo').isCorp).toBe(true)
})
