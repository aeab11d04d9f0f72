import { beforeEach, expect, it, vi } from 'vitest'
import { createActor, SimulatedClock } from 'xstate'
import type { UploadedDocument } from '@veltra/api/operations/documents'
import { changeSession } from '@veltra/framework/session'
import { DocSubTypeKey, DocTypeKey } from '../records/codes'
import { computeProcess } from '../flows/getDocumentFlow'
import type { ProcessorOptions, VerificationFlow } from '../records/processor'
import { createRequirement } from '../requirements/documentRequirements'
import { documentsOf, uploaded } from '../testing/documents'
import { readDocuments, uploadVwebDocument, uploadVwebVendorDocument } from '../uploads/postDocumentsForm'
import { createDocumentProcessorMachine } from './createDocumentProcessorMachine'
import type { ProcessorEvent, UploadEvent } from './events'

vi.mock('../uploads/postDocumentsForm')

const INTERVAL = 3000
const PASSPORT: UploadEvent = {
  type: 'UPLOAD',
  files: [new Blob()],
  docTypeKey: DocTypeKey.Identity,
  docSubTypeKey: DocSubTypeKey.Passport,
  tags: [],
}
const NEW = uploaded('NEW', 'Identity', 'Passport', 'UNPROCESSED', { flags: 'AUTOMATIC' })

let documents: UploadedDocument[]
const captureException = vi.fn()

const settle = () => new Promise(resolve => setTimeout(resolve))

const start = async (
  hostOptions: ProcessorOptions = {},
  country = 'DE',
  verificationFlow: VerificationFlow = 'Intermediate',
) => {
  const clock = new SimulatedClock()
  const { applyingTier, options } = computeProcess({ country, verificationFlow, options: hostOptions })
  const machine = createDocumentProcessorMachine(
    applyingTier,
    country,
    verificationFlow,
    captureException,
    {},
    options,
  )
  const actor = createActor(machine, { clock }).start()
  const pass = async (time: number) => {
    clock.increment(time)
    await settle()
  }
  await pass(0)
  return {
    pass,
    send: async (event: ProcessorEvent) => {
      actor.send(event)
      await settle()
    },
    state: () => actor.getSnapshot().value,
    context: () => actor.getSnapshot().context,
    /** What stands for the proof of identity. */
    identity: () => actor.getSnapshot().context.documentsRequired.categories[0],
  }
}

beforeEach(() => {
  vi.clearAllMocks()
  documents = []
  vi.mocked(readDocuments).mockImplementation(async () => documentsOf(...documents))
  vi.mocked(uploadVwebDocument).mockImplementation(async ({ onUploadProgress }) => {
    onUploadProgress?.({ loaded: 1, total: 2 } as ProgressEvent)
    documents = [...documents, NEW]
    return documentsOf(...documents)
  })
})

it('uploads a document and follows it until the exchange has looked at it', async () => {
  const processor = await start()
  expect(processor.identity()).toMatchObject({ name: 'Identity', complete: false })
  await processor.send(PASSPORT)
  expect(processor.state()).toBe('pollDocumentStatus')
  expect(readDocuments).toHaveBeenCalledTimes(1)

  await processor.pass(INTERVAL)
  expect(processor.state()).toBe('pollDocumentStatus')
  documents = [{ ...NEW, status: 'VERIFIED' }]
  await processor.pass(INTERVAL)
  expect(processor.state()).toBe('idle')
  expect(processor.identity()).toMatchObject({ complete: true, categoryDocument: { id: 'NEW' } })
})

it('shows how far an upload is, and nothing of one that has failed', async () => {
  let fail = (_error: Error) => {}
  vi.mocked(uploadVwebDocument).mockImplementation(({ onUploadProgress }) => {
    onUploadProgress?.({ loaded: 1, total: 2 } as ProgressEvent)
    return new Promise((_, reject) => (fail = reject))
  })
  const processor = await start()
  await processor.send(PASSPORT)
  expect(processor.context().progressStates).toEqual({ 1: { 11: 50 } })
  fail(new Error('Too big'))
  await settle()
  expect(processor.state()).toBe('idle')
  expect(processor.context()).toMatchObject({ progressStates: {}, apiError: new Error('Too big') })
  await processor.send(PASSPORT)
  expect(uploadVwebDocument).toHaveBeenCalledTimes(2)
})

it('sends no second copy of a document whose answer got lost', async () => {
  vi.mocked(uploadVwebDocument).mockImplementationOnce(async () => {
    documents = [NEW]
    throw new Error('Network request failed')
  })
  const processor = await start()
  await processor.send(PASSPORT)
  expect(processor.state()).toBe('idle')
  await processor.send(PASSPORT)
  expect(processor.state()).toBe('pollDocumentStatus')
  expect(uploadVwebDocument).toHaveBeenCalledTimes(1)
})

it('keeps the document that a duplicate repeats', async () => {
  documents = [uploaded('OLD', 'Identity', 'Passport', 'VERIFIED')]
  const processor = await start()
  await processor.send(PASSPORT)
  documents = [...documents.slice(0, 1), { ...NEW, status: 'DUPLICATE' }]
  await processor.pass(INTERVAL)
  expect(processor.state()).toBe('idle')
  expect(processor.identity()?.categoryDocument).toMatchObject({ id: 'OLD', status: 'VERIFIED' })
})

it('leaves a document to people once the automatic check has taken too long', async () => {
  documents = [uploaded('OLD', 'Residence', 'UtilityBill', 'VERIFIED')]
  const processor = await start({ pollInterval: 10, pollTimeout: 20 })
  await processor.send(PASSPORT)
  for (let poll = 0; poll < 3; poll++) await processor.pass(10)
  expect(processor.state()).toBe('idle')
  expect(processor.identity()?.categoryDocument).toMatchObject({ id: 'NEW', flags: 'MANUAL' })
})

it('takes one paper of a company for no other, also once its check has taken too long', async () => {
  const papers = (['ResidenceCert', 'TaxReceipt'] as const).map(code =>
    createRequirement('Business', { [code]: 'front' }),
  )
  const ofCompany = [...papers, createRequirement('Residence', { UtilityBill: 'front' })]
  vi.mocked(readDocuments).mockImplementation(async () => ({
    ...documentsOf(...documents),
    documentsRequired: { 4: ofCompany },
  }))
  vi.mocked(uploadVwebDocument).mockImplementation(async () => {
    documents = [uploaded('TAX', 'Business', 'TaxReceipt', 'UNPROCESSED', { flags: 'AUTOMATIC' })]
    return documentsOf(...documents)
  })
  const processor = await start({ pollInterval: 10, pollTimeout: 10 }, 'DE', 'ZimCorpRegistration')
  await processor.send({
    ...PASSPORT,
    docTypeKey: DocTypeKey.Business,
    docSubTypeKey: DocSubTypeKey.TaxReceipt,
  })
  for (let poll = 0; poll < 2; poll++) await processor.pass(10)
  expect(processor.state()).toBe('idle')
  const { categories } = processor.context().documentsRequired
  expect(categories.map(({ name, categoryDocument }) => [name, categoryDocument?.id])).toEqual([
    ['ResidenceCert', undefined],
    ['TaxReceipt', 'TAX'],
    ['Residence', undefined],
  ])
})

it('counts a new identity card of the Emirates before the exchange has marked it, and no older one', async () => {
  const card = (id: string, backof?: string) =>
    uploaded(id, 'Identity', 'IDCard', 'REVIEW', { backof, flags: 'AUTOMATIC' })
  documents = [card('OLD'), card('OLD-BACK', 'OLD')]
  vi.mocked(uploadVwebDocument).mockImplementation(async () => {
    documents = [...documents, card('CARD'), card('CARD-BACK', 'CARD')]
    return documentsOf(...documents)
  })
  const processor = await start({}, 'AE', 'Emirates')
  expect(processor.identity()?.categoryDocument).toBeUndefined()
  await processor.send({ ...PASSPORT, docSubTypeKey: DocSubTypeKey.IDCard })
  await processor.pass(INTERVAL)
  expect(processor.state()).toBe('idle')
  expect(processor.identity()).toMatchObject({
    complete: true,
    categoryDocument: { id: 'CARD' },
    categoryDocumentBack: { id: 'CARD-BACK' },
  })
})

it('asks the user to try again after too many failed reads, and then reads at once', async () => {
  vi.mocked(readDocuments).mockRejectedValue(new Error('Offline'))
  const processor = await start()
  expect(readDocuments).toHaveBeenCalledTimes(1)
  for (let attempt = 0; attempt < 3; attempt++) await processor.pass(INTERVAL)
  expect(processor.state()).toBe('manualRetry')
  expect(processor.context().apiError).toEqual(new Error('Offline'))

  vi.mocked(readDocuments).mockResolvedValue(documentsOf())
  await processor.send({ type: 'RETRY' })
  await processor.pass(0)
  expect(processor.state()).toBe('idle')
  expect(processor.context()).toMatchObject({ apiError: undefined, pollingAttempts: 0 })
})

it('reads at once after a vendor has collected the document', async () => {
  vi.mocked(uploadVwebVendorDocument).mockImplementation(async () => documentsOf((documents[0] = NEW)))
  const processor = await start()
  await processor.send({
    type: 'UPLOAD_VENDOR',
    vendor: 'Persona',
    docFlowId: 'inq',
    docTypeKey: 1,
    tags: [],
  })
  expect(readDocuments).toHaveBeenCalledTimes(2)
  documents = [{ ...NEW, status: 'REVIEW' }]
  await processor.pass(INTERVAL)
  expect(processor.state()).toBe('idle')
})

it.each<[what: string, event: ProcessorEvent, reports: number]>([
  ['no files', { ...PASSPORT, files: [] }, 0],
  ['no type', { ...PASSPORT, docTypeKey: undefined }, 1],
  ['no inquiry', { type: 'UPLOAD_VENDOR', vendor: 'Persona', docTypeKey: 1, tags: [] }, 1],
])('sends nothing that has %s, and is ready for the next upload', async (_what, event, reports) => {
  vi.spyOn(console, 'warn').mockImplementation(() => undefined)
  const processor = await start()
  await processor.send(event)
  expect(processor.state()).toBe('idle')
  expect(captureException).toHaveBeenCalledTimes(reports)
  expect(uploadVwebDocument).not.toHaveBeenCalled()
})

it('sends nothing to the next user that the last one has chosen', async () => {
  const processor = await start()
  vi.mocked(uploadVwebDocument).mockRejectedValueOnce(new Error('Network request failed'))
  await processor.send(PASSPORT)
  vi.mocked(readDocuments).mockImplementation(async () => {
    changeSession()
    return documentsOf()
  })
  await processor.send(PASSPORT)
  expect(uploadVwebDocument).toHaveBeenCalledTimes(1)
})
