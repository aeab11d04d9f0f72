import { useState } from 'react'
import { useStore } from 'react-redux'
import { Screen as ScreenFrame } from '@veltra/design/screen'
import { getStakingFlowInitialRouteName } from '@veltra/earn/stakingFlow'
import type { RootState } from '@veltra/framework/state'
import { STACK } from '@veltra/navigation/createStack'
import { noHeadersOption } from '@veltra/navigation/layouts'
import type { RouteName } from '@veltra/navigation/RouteParams'
import { Routes } from '@veltra/navigation/Routes'
import { createStackNavigator } from '@veltra/navigation/stack/createStackNavigator'
import { useParams } from '@veltra/navigation/useParams'
import { isAndroid } from '@veltra/platform/os'
import { useGetInitialRouteName } from './hooks/useGetInitialRouteName'
import { useStakingStack } from './hooks/useStakingStack'
import { STAKING_SCREENS } from './stakingScreens'

const { Navigator, Screen } = createStackNavigator()

const OPTIONS = { ...noHeadersOption, animationTypeForReplace: 'push' } as const
const FROM_BELOW = { animation: 'slide_from_bottom' } as const

/** They come as the introduction does, which hands over to one of them. */
const AFTER_INTRODUCTION: readonly RouteName[] = [
  Routes.StakingInputAmount,
  Routes.UnstakingInputAmount,
  Routes.StakingSelectCurrency,
  Routes.StakingAUWarning,
]

/** The ways into earning and out of it. What the caller knows decides where they begin. */
export const StakingStackComponent = () => {
  const params = useParams<Routes.Staking>()
  const { getState } = useStore<RootState>()
  const getInitialRouteName = useGetInitialRouteName()
  const [first] = useState(() => getInitialRouteName(params))
  const [next] = useState(() =>
    first === Routes.WhatIsStaking ? getStakingFlowInitialRouteName(getState(), params) : undefined,
  )
  useStakingStack()

  const comesFromBelow = (name: RouteName) =>
    !isAndroid && (name === Routes.WhatIsStaking || (name === next && AFTER_INTRODUCTION.includes(name)))

  return (
    <ScreenFrame>
      <Navigator {...STACK} initialRouteName={first} screenOptions={OPTIONS}>
        {STAKING_SCREENS.map(([name, component]) => (
          <Screen
            key={name}
            name={name}
            component={component}
            initialParams={params.screen ? undefined : params}
            options={comesFromBelow(name) ? FROM_BELOW : undefined}
          />
        ))}
      </Navigator>
    </ScreenFrame>
  )
}
