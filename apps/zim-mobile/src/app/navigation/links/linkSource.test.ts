import { expect, it, vi } from 'vitest'
import * as links from '@veltra/platform/links'
import { createLinkSource } from './linkSource'

const SITE = window.location.origin

it.each([
  ['veltrazim://new-device-sign-in/zim?code=c1', ['c1']],
  [`${SITE}/new-device-sign-in/zim?code=c1#top`, ['c1']],
  [`${SITE}/new-device-sign-in/zim?code=c1&code=c2`, []],
  [`${SITE}/goToAccount?next=/new-device-sign-in/zim&code=c1`, []],
  ['https://elsewhere.test/new-device-sign-in/zim?code=c1', []],
  [`${SITE}.elsewhere.test/new-device-sign-in/zim?code=c1`, []],
  [`${SITE}@elsewhere.test/new-device-sign-in/zim?code=c1`, []],
  [`other://${SITE}/new-device-sign-in/zim?code=c1`, []],
])('approves devices only by links of the app and its site: %s', async (url, approved) => {
  const codes: string[] = []
  const source = createLinkSource(code => codes.push(code))
  vi.spyOn(links, 'getInitialLink').mockResolvedValue(url)
  await source.getInitialURL()
  expect(codes).toEqual(approved)
})
