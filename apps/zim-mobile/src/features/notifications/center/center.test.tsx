import { act, fireEvent, screen } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { Badge } from '@veltra/design/icons/Badge'
import { Bell } from '@veltra/design/icons/Bell'
import { Screen } from '@veltra/design/screen'
import { Text } from '@veltra/design/text'
import { markLoadingFailed } from '@veltra/framework/loading'
import { setContentCards, setContentCardsError } from '@veltra/notifications/contentCards/actions'
import {
  errorFetchHistoryAlerts,
  loadMoreActivePriceAlerts,
  loadMoreHistoryPriceAlerts,
  setHasMoreActivePriceAlerts,
  storeActivePriceAlerts,
  storeHistoryPriceAlerts,
} from '@veltra/notifications/priceAlerts/actions'
import { customerMessaging, type ContentCard } from '@veltra/platform/customerMessaging'
import { renderScreen } from '../../../testing'
import { getCardLook } from './cards/cardLook'
import { ListFooter } from './components/alertStates'
import { useNotificationsTab } from './hooks/useNotificationsTab'
import { NotificationCenterAlertsTab } from './screens/NotificationCenterAlertsTab'
import { NotificationCenterNavigator } from './screens/NotificationCenterNavigator'

const cardOf = (extras?: Record<string, string>): ContentCard => ({
  id: 'card',
  title: 'New terms',
  created: 1,
  pinned: false,
  viewed: false,
  dismissed: false,
  dismissible: true,
  extras,
})

it.each([
  [undefined, { tone: 'primary', icon: Badge }],
  [
    { TONE: 'Warning', Icon: 'bELL' },
    { tone: 'warning', icon: Bell },
  ],
  [
    { tone: 'pink', icon: 'CheckCircle' },
    { tone: 'primary', icon: Badge },
  ],
  [{ icon: 'constructor' }, { tone: 'primary', icon: Badge }],
])('draws a message with the extras %j', (extras, look) => {
  expect(getCardLook(cardOf(extras))).toEqual(look)
})

const open = (...actions: Parameters<typeof renderScreen>[1][]) =>
  renderScreen(NotificationCenterNavigator, ...actions)

it('waits for both, says so when there is nothing, and offers no list then', () => {
  const { store } = open(storeHistoryPriceAlerts([]))
  expect(screen.getByLabelText('Loading')).toBeTruthy()
  act(() => void store.dispatch(setContentCards([])))
  expect(screen.getByText('Nothing new for you')).toBeTruthy()
  expect(screen.queryByText('Create price alert')).toBeNull()
})

it('offers to open only what leads somewhere', () => {
  open(
    setContentCards([
      cardOf(),
      { ...cardOf(), id: 'linked', title: 'More futures', url: 'veltrazim://goToFutures' },
    ]),
    storeHistoryPriceAlerts([]),
  )
  expect(screen.getByRole('button', { name: /More futures/ })).toBeTruthy()
  expect(screen.queryByRole('button', { name: /New terms/ })).toBeNull()
  const log = vi.spyOn(customerMessaging, 'logContentCardClicked')
  fireEvent.click(screen.getByText('New terms'))
  expect(log).toHaveBeenCalledExactlyOnceWith('card')
})

it('shows the messages although the alerts have failed, and the other way round', () => {
  const { unmount } = open(setContentCards([cardOf()]), errorFetchHistoryAlerts('Gone'))
  expect(screen.getByText('New terms')).toBeTruthy()
  expect(screen.getByText('We couldn’t load your alerts')).toBeTruthy()
  unmount()
  open(storeHistoryPriceAlerts([]), setContentCardsError('Gone'))
  expect(screen.getByText('We couldn’t load your updates.')).toBeTruthy()
  expect(screen.getByText('No price alert has gone off yet')).toBeTruthy()
})

it('asks for a page that has failed only when the user does, though the end of the list is still in view', () => {
  const ListEnd = () => <Text onPress={useNotificationsTab().loadMore}>End</Text>
  const { dispatched } = renderScreen(
    () => (
      <>
        <ListEnd />
        <ListFooter />
      </>
    ),
    markLoadingFailed(loadMoreHistoryPriceAlerts.type),
  )
  const countRequests = () => dispatched.filter(({ type }) => type === loadMoreHistoryPriceAlerts.type).length
  fireEvent.click(screen.getByText('End'))
  expect(countRequests()).toBe(0)
  fireEvent.click(screen.getByText('Try again'))
  expect(countRequests()).toBe(1)
})

it('never takes the first page of the alerts that wait for all of them', () => {
  const { dispatched } = renderScreen(
    () => (
      <Screen scrollable>
        <NotificationCenterAlertsTab />
      </Screen>
    ),
    storeActivePriceAlerts([]),
    setHasMoreActivePriceAlerts(true),
    markLoadingFailed(loadMoreActivePriceAlerts.type),
  )
  fireEvent.click(screen.getByText('Try again'))
  expect(dispatched).toContainEqual(loadMoreActivePriceAlerts())
})

it('begins its lists below the notices in its bar', () => {
  renderScreen(
    () => (
      <Screen scrollable>
        <Screen.NavBar estimatedChildrenSize={60} />
        <NotificationCenterAlertsTab />
      </Screen>
    ),
    storeActivePriceAlerts([]),
  )
  const content = screen.getByText('No active price alerts').closest<HTMLElement>('[style*="padding-top"]')
  expect(content?.style.paddingTop).toBe('116px')
})

it('covers with its bar only a list that is scrolled, whichever tab shows', () => {
  open(storeHistoryPriceAlerts([]), setContentCards([cardOf()]))
  const find = (style: string) => document.querySelector<HTMLElement>(`[style*="${style}"]`) as HTMLElement
  const cover = find('opacity')
  const list = find('--covered-above')
  list.scrollTop = 70
  fireEvent.scroll(list)
  const opacities = ['Price alerts', 'Notifications'].map(name => {
    fireEvent.click(screen.getByRole('tab', { name }))
    return cover.style.opacity
  })
  expect(opacities).toEqual(['0', '1'])
})
