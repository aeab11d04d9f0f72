import { afterAll, afterEach, beforeAll, beforeEach, expect, it, vi } from 'vitest'
import { CsrfContextId } from '@veltra/api/CsrfContextId'
import { encodeSegmentationHeader } from '@veltra/api/encodeSegmentationHeader'
import { getVwebRequestConfig } from '@veltra/api/runtime/requestConfig'
import { SEGMENTATION, segmentation } from '@veltra/api/segmentation'
import { startServer } from '@veltra/api/testing/startServer'
import { documentsOf, uploaded } from '../testing/documents'
import { createFormDataVweb, postDocumentsForm } from '../uploads/postDocumentsForm'
import { ApiError, parseErrors } from './ApiError'
import type { HttpFailure } from './client'
import { request } from './request'
import { transformResult } from './transformResult'

const { DOCUMENT_MANAGER } = CsrfContextId
const URL = '/api/internal/documents'

let server: Awaited<ReturnType<typeof startServer>>
beforeAll(async () => {
  server = await startServer()
})
afterAll(() => server.close())
beforeEach(() => server.reset({ csrf: { auth: 'held' } }))
afterEach(() => vi.unstubAllGlobals())

it('fetches a token for what changes something, and sends it as a web page does', async () => {
  server.replies['GET /csrf/document_manager'] = { body: { result: { csrf_token: 'T' } } }
  await request({ url: URL, method: 'POST' }, DOCUMENT_MANAGER)
  expect(server.targets()).toEqual(['GET /csrf/document_manager', 'POST /documents'])
  const [token, post] = server.received.map(({ headers }) => headers)
  expect(token).toMatchObject({ 'csrf-auth': 'held', 'x-requested-with': 'XMLHTTPRequest' })
  const { device, product, feature } = segmentation
  expect(post).toMatchObject({
    'x-csrf-token': 'T',
    'x-vorigin': encodeSegmentationHeader(SEGMENTATION.Channel.Web, device, product, feature),
    'x-veltra-asset-name': 'new',
    'content-type': 'application/json',
  })
})

it('goes by what the page around it says, and asks for no token where nothing changes', async () => {
  vi.stubGlobal('__basePath', getVwebRequestConfig()?.domain)
  vi.stubGlobal('__internalAuth', 'of the page')
  server.reset({ domain: 'http://elsewhere.invalid', csrf: { auth: 'held' } })
  await request({ url: URL }, DOCUMENT_MANAGER)
  expect(server.targets()).toEqual(['GET /documents'])
  await request({ url: URL, method: 'POST' }, DOCUMENT_MANAGER, { channelID: 0 })
  expect(server.received[1]?.headers['csrf-auth']).toBe('of the page')
  const { device, product, feature } = segmentation
  expect(server.received[2]?.headers['x-vorigin']).toBe(encodeSegmentationHeader(0, device, product, feature))
})

it('asks for the user of a page that names no other address', async () => {
  server.reset({ domain: '' })
  const send = vi.fn(async () => Response.json({ result: {} }))
  vi.stubGlobal('fetch', send)
  await request({ url: URL })
  expect(send).toHaveBeenCalledWith(URL, expect.objectContaining({ credentials: 'same-origin' }))
})

it('sends a document with its back as a form, and gives all documents of the answer', async () => {
  const card = uploaded('A', 'Identity', 'DriversLicense', 'REVIEW')
  const documents_uploaded = [{ ...card, name: null, tags: null }]
  const result = { documents_uploaded, documents_required: {}, documents_optional: {} }
  server.replies['POST /documents'] = { body: { result } }
  const tags = [{ EmiratesRequirement: 'id-1' }]
  const formData = createFormDataVweb({ files: [new Blob(), new Blob()], docType: 1, docSubType: 12, tags })
  expect(await postDocumentsForm({ formData })).toEqual({
    ...documentsOf(card),
    documentsRequired: {},
    fileUploadRestrictions: undefined,
  })
  const post = server.received.at(-1)
  expect(post?.headers['content-type']).toMatch(/^multipart\/form-data; *boundary=/)
  const fields = Array.from(
    post?.body.matchAll(/name="(\w+)"(?:; filename.*?)?\r\n(?:Content.*?\r\n)?\r\n(.*)/g) ?? [],
  )
  expect(fields.map(([, name, value]) => [name, value])).toEqual([
    ['front', ''],
    ['back', ''],
    ['back_sub_type', '12'],
    ['type', '1'],
    ['sub_type', '12'],
    ['tags', '[{"EmiratesRequirement":"id-1"}]'],
  ])
})

it.each([
  [
    { docType: 1, vendor: 'Persona', docFlowId: 'inq' },
    { type: '1', flow_id: 'inq', method: 'Persona' },
  ],
  [{ docType: 1, docFlowId: 'inq' }, { type: '1' }],
])('names an inquiry only together with its vendor: %o', (upload, fields) => {
  expect(Object.fromEntries(createFormDataVweb(upload))).toEqual(fields)
})

it('fails with what the exchange finds fault with, also in a success', async () => {
  const item = { severity: 'E', field: 'type', msg: 'Unknown type', value: 7 }
  server.replies['GET /documents'] = { body: { result: {}, errors: [item] } }
  const error = await request({ url: URL }).catch((reason: unknown) => reason)
  expect(error).toBeInstanceOf(ApiError)
  expect(error).toMatchObject({ message: 'Unknown type', field: 'type', response: { status: 200 } })
  expect(Object.keys(JSON.parse(JSON.stringify(error)))).not.toContain('field')
})

const WARNING = { severity: 'W', error: '' }
const FAULT = { severity: 'E', error: 'Bad' }

it.each([
  [undefined, undefined, { type: 'Internal error' }],
  [404, {}, { type: 'Bad request' }],
  [400, { result: null, errors: null }, { type: 'Bad request' }],
  [503, undefined, { type: 'Internal error' }],
  [302, {}, { type: 'Unknown error' }],
  [400, { errors: [WARNING, FAULT] }, FAULT],
  [400, { errors: [WARNING] }, WARNING],
  [400, { errors: [], error: 'Sorry' }, 'Sorry'],
])('reads why a request with status %s and body %o has failed', (status, data, entry) => {
  const details = { response: status && { status, data } }
  expect(parseErrors({ details } as unknown as HttpFailure)).toEqual(entry)
})

it('adds the names of our code to an answer', () => {
  expect(transformResult({ vendor: 'Persona', config: { inquiry_ids: ['a'] } })).toMatchObject({
    vendor: 'Persona',
    config: { inquiry_ids: ['a'], inquiryIds: { 0: 'a' } },
  })
  expect(transformResult(null)).toBeNull()
})
