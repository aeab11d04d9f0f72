import { waitFor } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import * as links from '@veltra/platform/links'
import getAppConfig from '../../../../app.config'
import { renderScreen } from '../../../testing'
import { createLinkSource } from './linkSource'
import { LINKS } from './table'

/** The app may stand elsewhere than the site of the exchange. */
vi.mock(import('@veltra/framework/buildConfig'), async load => {
  const { buildConfig } = await load()
  return { buildConfig: { ...buildConfig, VELTRA_URL: 'https://exchange.test' } }
})

const SITE = 'https://exchange.test'

it.each([
  ['veltrazim://new-device-sign-in/zim?code=c1', ['c1']],
  [`${SITE}/new-device-sign-in/zim?code=c1#top`, ['c1']],
  ['https://www.exchange.test/new-device-sign-in/zim?code=c1', ['c1']],
  [`${window.location.origin}/new-device-sign-in/zim?code=c1`, ['c1']],
  [`${SITE}/new-device-sign-in/zim?code=c1&code=c2`, []],
  [`${SITE}/goToAccount?next=/new-device-sign-in/zim&code=c1`, []],
  ['https://elsewhere.test/new-device-sign-in/zim?code=c1', []],
  [`${SITE}.elsewhere.test/new-device-sign-in/zim?code=c1`, []],
  [`${SITE}@elsewhere.test/new-device-sign-in/zim?code=c1`, []],
  [`other://${SITE}/new-device-sign-in/zim?code=c1`, []],
])('approves devices only by links of the app and its site: %s', async (url, approved) => {
  const codes: string[] = []
  const source = createLinkSource(code => codes.push(code), vi.fn())
  vi.spyOn(links, 'getInitialLink').mockResolvedValue(url)
  await source.getInitialURL()
  expect(codes).toEqual(approved)
})

it('follows what comes before the first screen, and where only the attribution service knows', async () => {
  const { getInitialURL, subscribe } = createLinkSource(vi.fn(), vi.fn())
  await links.openLink('veltrazim://?$deeplink_path=goToAccount')
  expect(await getInitialURL()).toBe('veltrazim://goToAccount')

  const open = vi.fn()
  const stop = subscribe(open)
  await links.openLink('veltrazim://goToMarkets')
  expect(open).not.toHaveBeenCalled()
  renderScreen(() => null)
  await waitFor(() => expect(open.mock.calls).toEqual([['veltrazim://goToMarkets']]))
  stop()
})

it('claims all links of the site that open the app, and none of its other pages', () => {
  vi.stubEnv('EXPO_PUBLIC_BUILD_VALUES', '{"VELTRA_URL":"https://site.test"}')
  const { ios, android } = getAppConfig({ config: {} })
  expect(ios?.associatedDomains).toEqual(
    expect.arrayContaining(['applinks:site.test', 'applinks:www.site.test']),
  )
  const starts = [android?.intentFilters?.[0]?.data].flat().map(claim => claim?.pathPrefix ?? '')
  const isClaimed = (path: string) => starts.some(start => `/${path}`.startsWith(start))
  const paths = [...LINKS.map(({ path }) => path), 'new-device-sign-in/zim']
  expect(paths.filter(path => !isClaimed(path))).toEqual([])
  expect(isClaimed('u/funding/deposit')).toBe(false)
})
