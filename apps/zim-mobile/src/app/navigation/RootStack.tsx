import { createNativeStackNavigator, type NativeStackNavigationOptions } from '@react-navigation/native-stack'
import type { ComponentType } from 'react'
import { FullScreenLayout, noHeadersOption, PanelLayout } from '@veltra/navigation/layouts'
import { Routes } from '@veltra/navigation/Routes'
import { AppLanguageSettings } from '../../features/account'
import { StakingNavigator } from '../../features/earn'
import { FundingNavigator } from '../../features/funding'
import { FuturesFTUE } from '../../features/futures'
import {
  EnablePushNotificationsPanel,
  PriceAlertsNavigator,
  PushNotificationsPanel,
} from '../../features/notifications'
import { OnboardingNavigator, OnboardingSignUpNavigator } from '../../features/onboarding'
import { AppRaterPanel } from '../../features/support'
import { AttPrompt } from '../../features/tracking'
import { LoginStackComponent } from './LoginStack'
import { MaintenanceScreen } from './MaintenanceScreen'
import { ModalStackComponent } from './ModalStack'

const Stack = createNativeStackNavigator()

/** The app, the roads into it, and the features' own stacks that open above it. */
const SCREENS: readonly (readonly [Routes, ComponentType, NativeStackNavigationOptions?])[] = [
  [Routes.Root, ModalStackComponent],
  [Routes.Login, LoginStackComponent],
  [Routes.MaintenanceScreen, MaintenanceScreen, { gestureEnabled: false }],
  [Routes.Onboarding, OnboardingNavigator],
  [Routes.OnboardingSignUp, OnboardingSignUpNavigator],
  [Routes.Funding, FundingNavigator, FullScreenLayout],
  [Routes.Staking, StakingNavigator, FullScreenLayout],
  [Routes.FuturesFTUE, FuturesFTUE, FullScreenLayout],
  [Routes.PriceAlertsNavigatorFullScreen, PriceAlertsNavigator],
  [Routes.PriceAlertsNavigator, PriceAlertsNavigator, FullScreenLayout],
  [Routes.PushNotificationsPanel, PushNotificationsPanel, PanelLayout],
  [Routes.EnablePushNotificationsPanel, EnablePushNotificationsPanel, PanelLayout],
  [Routes.AppLanguageSettings, AppLanguageSettings],
  [Routes.AppRaterPanel, AppRaterPanel, PanelLayout],
  [Routes.AttPrompt, AttPrompt, PanelLayout],
]

export const RootStackComponent = () => (
  <Stack.Navigator initialRouteName={Routes.Root} screenOptions={noHeadersOption}>
    {SCREENS.map(([name, component, options]) => (
      <Stack.Screen key={name} name={name} component={component} options={options} />
    ))}
  </Stack.Navigator>
)
