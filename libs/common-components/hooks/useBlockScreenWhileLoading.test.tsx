import { NavigationContainer } from '@react-navigation/native'
import { act, render } from '@testing-library/react'
import { expect, it } from 'vitest'
import { drawScreen } from '@veltra/navigation/ScreenBoundary'
import { areNoticesHeld } from '@veltra/navigation/heldNotices'
import { createStackNavigator } from '@veltra/navigation/stack/createStackNavigator'
import { setUpApp } from '@veltra/testing/renderScreen'
import { useBlockScreenWhileLoading } from './useBlockScreenWhileLoading'

it('keeps the whole flow open while its money is on the way', () => {
  const App = createStackNavigator()
  const Flow = createStackNavigator()
  let isFlowLeftByGesture: boolean | undefined
  const Review = ({ isSending }: { isSending: boolean }) => {
    useBlockScreenWhileLoading(isSending)
    return null
  }
  const showApp = (isSending: boolean) => (
    <NavigationContainer>
      <App.Navigator
        screenLayout={({ options, children }) => {
          isFlowLeftByGesture = options.gestureEnabled ?? true
          return children
        }}
      >
        <App.Screen name="Funding">
          {() => (
            <Flow.Navigator screenLayout={drawScreen}>
              <Flow.Screen name="Review">{() => <Review isSending={isSending} />}</Flow.Screen>
            </Flow.Navigator>
          )}
        </App.Screen>
      </App.Navigator>
    </NavigationContainer>
  )
  const { rerender } = render(showApp(true), { wrapper: setUpApp().wrapper })
  expect([isFlowLeftByGesture, areNoticesHeld()]).toEqual([false, true])
  act(() => rerender(showApp(false)))
  expect([isFlowLeftByGesture, areNoticesHeld()]).toEqual([true, false])
})
