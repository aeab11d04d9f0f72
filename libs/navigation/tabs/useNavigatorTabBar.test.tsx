/*
 * Renders a two-screen top tab navigator under the design strip and checks what a press on the
 * selected tab does. Each screen registers a scroll target with useScrollToTop that reports its
 * own name to one shared mock, so the recorded calls tell which list moved.
 */
import { useScrollToTop } from '@react-navigation/native'
import { fireEvent, screen, waitFor } from '@testing-library/react'
import { useRef } from 'react'
import { expect, it, vi } from 'vitest'
import { Tabs as Strip } from '@veltra/design/tabs'
import { renderScreen } from '@veltra/testing/renderScreen'
import { createTopTabNavigator, type TopTabBarProps } from './createTopTabNavigator'
import { useNavigatorTabBar } from './useNavigatorTabBar'

const scrollToTop = vi.fn()
const createList = (name: string) => () => {
  useScrollToTop(useRef({ scrollToTop: () => scrollToTop(name) }))
  return null
}
const Orders = createList('orders')
const Positions = createList('positions')

const Tabs = createTopTabNavigator()
const TabBar = (props: TopTabBarProps) => (
  <Strip
    {...useNavigatorTabBar({ ...props, routeNameTitleMap: { orders: 'Orders', positions: 'Positions' } })}
  />
)
const Lists = () => (
  <Tabs.Navigator tabBar={props => <TabBar {...props} />}>
    <Tabs.Screen name="orders" component={Orders} />
    <Tabs.Screen name="positions" component={Positions} />
  </Tabs.Navigator>
)

it('scrolls a list to the top with a press on its tab while it shows', async () => {
  renderScreen(Lists)
  const tab = await screen.findByRole('tab', { name: 'Positions' })
  fireEvent.click(tab)
  // The next press counts as a repeat only once the state points at Positions. Sooner, onChange
  // would still compare with orders and emit no tabPress.
  await waitFor(() => expect(tab.getAttribute('aria-selected')).toBe('true'))
  fireEvent.click(tab)
  // Comparing the whole list of calls also proves that the first press, which only switched tabs,
  // scrolled nothing.
  await waitFor(() => expect(scrollToTop.mock.calls).toEqual([['positions']]))
})
