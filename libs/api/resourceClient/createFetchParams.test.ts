import { expect, it } from 'vitest'
import { HttpHeaderContentType } from '../HttpHeaderContentType'
import { segmentation } from '../segmentation'
import { createFetchParams } from './createFetchParams'

const config = {
  domain: 'https://exchange',
  segmentation,
  requestDefaults: { headers: { 'X-Default': 'yes' } },
}
const paramsOf = (options: Parameters<typeof createFetchParams>[2]) =>
  createFetchParams('/orders', config, options)

it('takes the content type from the body alone', async () => {
  const headers = { 'content-type': 'text/plain', 'X-VOrigin': 'forged' }
  const read = await paramsOf({ headers, query: { limit: 1 } })
  expect(read).toEqual({
    url: 'https://exchange/api/internal/orders?limit=1',
    options: { method: 'GET', body: undefined, headers: { 'X-Default': 'yes', 'X-VOrigin': '60g2' } },
  })
  const write = await paramsOf({ method: 'POST', headers, body: { a: 1 } })
  expect(write.options).toMatchObject({ body: '{"a":1}', headers: { 'Content-Type': 'application/json' } })
})

it('sends a form without a content type, since the transport adds its boundary', async () => {
  const { options } = await paramsOf({
    method: 'POST',
    body: { b: 'x', a: 1 },
    type: HttpHeaderContentType.FormData,
    headers: { 'Content-Type': 'multipart/form-data' },
  })
  expect([...(options.body as FormData)]).toEqual([
    ['b', 'x'],
    ['a', '1'],
  ])
  expect(options.headers).not.toHaveProperty('Content-Type')
})
