import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import type { AccountProfile } from '@veltra/api/operations/accountRecords'
import * as preferences from '@veltra/api/operations/preferences'
import { setFeatureFlags } from '@veltra/app-shared/appShared'
import { saveRegulatoryItemAcknowledgement } from '@veltra/app-shared/appState/actions'
import type { DynamicContentItem } from '@veltra/app-shared/flags/tables/dynamic-content'
import { STORAGE_KEY_SHOW_TERMS_OF_SERVICE } from '@veltra/app-shared/storageKeys'
import { setAuthenticated, setCsrfAuth } from '@veltra/authentication/auth'
import { earnSetAllocations } from '@veltra/earn/actions'
import type { Action } from '@veltra/framework/createAction'
import { addLoadingAction, removeLoadingAction } from '@veltra/framework/loading'
import { changeSession } from '@veltra/framework/session'
import { syncStorageService } from '@veltra/framework/storage'
import { getCurrentRoute, navigationService } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import * as links from '@veltra/platform/links'
import { setAccountPreferences, setAccountProfile } from '@veltra/user-account/actions'
import { renderScreen, startStore } from '../../testing'
import { DynamicComponent } from './components/DynamicComponent'
import { RegulatoryNotices } from './components/RegulatoryNotices'
import { useNavigateTo } from './hooks/useNavigateTo'
import { RegulatoryScreen } from './screens/RegulatoryScreen'
import { acknowledgementsSyncSuccess, isAcknowledgementsSyncedSelector } from './state/acknowledgements'
import { dynamicContentEffects } from './state/acknowledgements.effects'
import { isExternalUrlValid } from './state/isExternalUrlValid'
import { isItemVisible } from './state/isItemVisible'

const NOTICE: DynamicContentItem = {
  id: Routes.Staking,
  type: 'regulatory',
  component: 'Fragment',
  children: [
    { id: 'title', component: 'Label', children: 'New rules', translations: { fr: 'Nouvelles règles' } },
    { id: 'clip', component: 'Video', children: 'Not known here' },
  ],
  conditions: {
    and: [
      { fact: 'slot', operator: 'equals', value: 'regulatory' },
      { fact: 'accountProfileCountry', operator: 'equals', value: 'ES' },
    ],
  },
  translatedAcceptButtonTitles: { en: 'I understand' },
  regulatoryItemKey: 'rules',
}
const NEXT: DynamicContentItem = { ...NOTICE, id: Routes.Transfer, regulatoryItemKey: undefined }
const NEWS: DynamicContentItem = { ...NOTICE, id: Routes.Funding, type: 'other' }

const show = (...config: DynamicContentItem[]) => setFeatureFlags({ dynamicContentConfig: { config } })
const SIGNED_IN = [
  setAuthenticated(true),
  setCsrfAuth('token'),
  acknowledgementsSyncSuccess(),
  earnSetAllocations({ items: [] } as unknown as Parameters<typeof earnSetAllocations>[0]),
]
const SPANIARD = [...SIGNED_IN, setAccountProfile({ country: 'ES' } as AccountProfile)]
const accepted = (...keys: string[]) =>
  setAccountPreferences({
    'global.terms_acknowledgement': Object.fromEntries(keys.map(key => [key, { dt: '2024-05-01' }])),
  })

it.each([
  ['the first of two', [...SPANIARD, accepted()], Routes.Staking],
  ['the one that is left', [...SPANIARD, accepted('rules')], Routes.Transfer],
  ['none that is accepted', [...SPANIARD, accepted('rules', Routes.Transfer)], 'TestedScreen'],
  ['none before it is known what is accepted', SPANIARD, 'TestedScreen'],
  ['none to a guest', [accepted()], 'TestedScreen'],
])('opens %s notices', async (_case, actions, route) => {
  renderScreen(RegulatoryNotices, show(NEWS, NOTICE, NEXT), ...actions)
  await act(async () => undefined)
  expect(getCurrentRoute()?.name).toBe(route)
})

it('waits until it knows where the user lives', async () => {
  const { store } = renderScreen(RegulatoryNotices, show(NOTICE), ...SIGNED_IN, accepted())
  await act(async () => void store.dispatch(setAccountProfile({ country: 'ES' } as AccountProfile)))
  expect(getCurrentRoute()?.name).toBe(NOTICE.id)
})

it('leaves a notice that becomes due later to the next visit, or to the next user', async () => {
  const { store } = renderScreen(RegulatoryNotices, show(), ...SPANIARD, accepted())
  await act(async () => void store.dispatch(show(NOTICE)))
  expect(getCurrentRoute()?.name).toBe('TestedScreen')
  changeSession()
  await act(async () => void store.dispatch(show(NOTICE, NEXT)))
  expect(getCurrentRoute()?.name).toBe(NOTICE.id)
})

it('asks again once an acceptance got lost, but lets who has accepted twice go on', async () => {
  const { store } = renderScreen(RegulatoryNotices, show(NOTICE), ...SPANIARD, accepted())
  const save = addLoadingAction(saveRegulatoryItemAcknowledgement.type)
  const lose = removeLoadingAction(saveRegulatoryItemAcknowledgement.type)
  const dispatch = (...actions: Action[]) => act(async () => actions.forEach(store.dispatch))
  const acceptAndReturn = () =>
    act(async () => {
      store.dispatch(saveRegulatoryItemAcknowledgement('rules'))
      store.dispatch(save)
      navigationService.goBack()
    })
  await dispatch()
  await acceptAndReturn()
  expect(getCurrentRoute()?.name).toBe('TestedScreen')
  await dispatch(lose)
  expect(getCurrentRoute()?.name).toBe(NOTICE.id)
  await acceptAndReturn()
  await dispatch(lose)
  expect(getCurrentRoute()?.name).toBe('TestedScreen')
})

it('draws content in the user’s language, without what it could do harm with', () => {
  const children = [
    {
      id: 'link',
      component: 'View',
      props: { href: 'https://evil.test', onClick: 'steal()', children: {}, testID: 'box' },
      children: NOTICE.children,
    },
  ]
  const Content = () => (
    <DynamicComponent component="Column" facts={{ locale: 'fr-FR' }}>
      {children}
    </DynamicComponent>
  )
  renderScreen(Content)
  expect(screen.getByTestId('box').outerHTML).not.toMatch(/evil|steal/)
  expect(screen.getByText('Nouvelles règles')).toBeTruthy()
})

it('remembers what is accepted, and leads on to the next notice, which no double tap accepts unseen', async () => {
  const { dispatched } = renderScreen(
    { screen: RegulatoryScreen, name: NOTICE.id },
    show(NOTICE, NEXT),
    ...SPANIARD,
    accepted(),
  )
  expect(document.body.textContent).toBe('New rulesI understand')
  const button = screen.getByRole('button', { name: 'I understand' })
  fireEvent.click(button)
  expect(dispatched).toEqual([])
  await waitFor(() => {
    fireEvent.click(button)
    expect(dispatched).toEqual([saveRegulatoryItemAcknowledgement('rules')])
  })
  expect(getCurrentRoute()?.name).toBe(NEXT.id)
})

it('shows of two notices with one id the one that is due', () => {
  const children = [{ id: 'title', component: 'Label', children: 'Newer rules' }]
  renderScreen(
    { screen: RegulatoryScreen, name: NOTICE.id },
    show(NOTICE, { ...NOTICE, regulatoryItemKey: 'newer', children }),
    ...SPANIARD,
    accepted('rules'),
  )
  expect(screen.getByText('Newer rules')).toBeTruthy()
})

it('moves what was accepted on the device to the account, beside what is there', async () => {
  const stored = { 'global.terms_acknowledgement': { 'au-stake': { dt: '2024-05-01' } } }
  syncStorageService.set(STORAGE_KEY_SHOW_TERMS_OF_SERVICE, false)
  const sent = vi.spyOn(preferences, 'updatePreferences').mockResolvedValue({} as never)
  vi.spyOn(preferences, 'getAccountPreferencesTyped').mockResolvedValue(stored)
  const { store } = startStore(dynamicContentEffects)
  for (const action of [setAuthenticated(true), setCsrfAuth('token'), accepted()]) {
    store.dispatch(action)
  }
  await vi.waitFor(() => expect(isAcknowledgementsSyncedSelector(store.getState())).toBe(true))
  expect(sent).toHaveBeenCalledOnce()
  expect(Object.keys(sent.mock.calls[0]![0].payload['global.terms_acknowledgement'] ?? {})).toEqual([
    'au-stake',
    'qura',
    'tos',
  ])
  expect(syncStorageService.getBoolean(STORAGE_KEY_SHOW_TERMS_OF_SERVICE)).toBeUndefined()
})

type Condition = NonNullable<NonNullable<DynamicContentItem['conditions']>['and']>[number]

const FACTS = {
  locale: 'fr-FR',
  isAuthenticated: true,
  tier: 3,
  version: '2.28.0',
  currentDate: '2024-03-12',
}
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
  ['locale', 'equals', 'fr-fr', true],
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
