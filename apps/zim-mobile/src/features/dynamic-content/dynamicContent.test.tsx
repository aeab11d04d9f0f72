import { act } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { setFeatureFlags } from '@veltra/app-shared/appShared'
import type { DynamicContentItem } from '@veltra/app-shared/flags/tables/dynamic-content'
import { getCurrentRoute } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import * as links from '@veltra/platform/links'
import { renderScreen } from '../../testing'
import { RegulatoryNotices } from './components/RegulatoryNotices'
import { useNavigateTo } from './hooks/useNavigateTo'
import { isExternalUrlValid } from './state/isExternalUrlValid'
import { isItemVisible } from './state/isItemVisible'

const regulatory = vi.hoisted(() => ({ isReady: true, items: [] as { id: string }[] }))
vi.mock('./hooks/useRegulatoryDynamicContent', () => ({
  useRegulatoryDynamicContent: () => ({
    isReady: regulatory.isReady,
    regulatoryDynamicContentItems: regulatory.items,
  }),
}))
vi.mock('./state/facts', async load => ({
  ...(await load<object>()),
  isAcknowledgementsSyncedSelector: () => true,
}))

const CONFIG = setFeatureFlags({ dynamicContentConfig: { config: [] } })
const NOTICES = [{ id: Routes.Staking }, { id: Routes.Transfer }]

it.each([
  ['the first of two', true, NOTICES, Routes.Staking],
  ['none before all is known', false, NOTICES, 'TestedScreen'],
  ['none where none is due', true, [], 'TestedScreen'],
])('opens %s notices', (_case, isReady, items, route) => {
  Object.assign(regulatory, { isReady, items })
  renderScreen(RegulatoryNotices, CONFIG)
  expect(getCurrentRoute()?.name).toBe(route)
})

it('leaves a notice that becomes due later to the next visit', () => {
  Object.assign(regulatory, { isReady: true, items: [] })
  const { store } = renderScreen(RegulatoryNotices, CONFIG)
  regulatory.items = NOTICES
  act(() => void store.dispatch(setFeatureFlags({ dynamicContentConfig: { config: [] } })))
  expect(getCurrentRoute()?.name).toBe('TestedScreen')
})

type Condition = NonNullable<NonNullable<DynamicContentItem['conditions']>['and']>[number]

const FACTS = { isAuthenticated: true, tier: 3, version: '2.28.0', currentDate: '2024-03-12' }
it.each<[Condition['fact'], string, Condition['value'], boolean]>([
  ['isAuthenticated', 'equals', true, true],
  ['slot', 'equals', 'regulatory', true],
  ['route', 'equals', 'regulatory', false],
  ['tier', 'greaterThan', '0', true],
  ['tier', 'greaterThan', '10', false],
  ['currentDate', 'greaterThan', '2024-03-08', true],
  ['currentDate', 'greaterThan', '2024-11-01', false],
  ['version', 'semver', '2.9.0', true],
  ['version', 'semver', '2.28.1', false],
  ['accountProfileCountry', 'equals', 'US', false],
  ['tier', 'unheard-of', 3, false],
])('shows an item only where %s %s %s holds', (fact, operator, value, isVisible) => {
  const item = { conditions: { and: [{ fact, operator, value }] } }
  expect(isItemVisible({ item, facts: FACTS, slot: 'regulatory' })).toBe(isVisible)
})

it.each([
  ['https://veltra.test/legal?x=1', true],
  ['https://www.blog.veltra.test/news', true],
  ['http://veltra.test', false],
  ['https://veltra.test.evil.test', false],
  ['https://veltra.test@evil.test', false],
  ['/legal', false],
])('leads only to the sites of the exchange: %s', (url, isValid) => {
  expect(isExternalUrlValid(url, 'https://www.veltra.test')).toBe(isValid)
})

it.each([
  ['goToPair/APE/USD::deeplink', 'veltrazim://goToPair/APE/USD', 'TestedScreen'],
  [`${Routes.Staking}::navigation`, undefined, Routes.Staking],
  ['https://evil.test::url', undefined, 'TestedScreen'],
  ['goToPair/APE/USD', undefined, 'TestedScreen'],
])('carries out %s', async (navigateTo, opened, route) => {
  const openLink = vi.spyOn(links, 'openLink').mockResolvedValue(undefined)
  openLink.mockClear()
  let run = async () => {}
  const Content = () => {
    run = useNavigateTo({ navigateTo })
    return null
  }
  renderScreen(Content)
  await act(() => run())
  expect([openLink.mock.calls[0]?.[0], getCurrentRoute()?.name]).toEqual([opened, route])
})
