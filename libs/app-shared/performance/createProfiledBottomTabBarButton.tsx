import type { BottomTabBarButtonProps } from '@react-navigation/bottom-tabs'
import type { PressableProps } from 'react-native'
import { Pressable } from '@veltra/platform/Pressable'
import { markNavigationTransitionStart } from './navigationMarks'

type ProfiledButtonProps = BottomTabBarButtonProps & { screen: string }

const ProfiledButton = ({ screen, onPress, ...props }: ProfiledButtonProps) => {
  const press: BottomTabBarButtonProps['onPress'] = event => {
    markNavigationTransitionStart(screen, event)
    onPress?.(event)
  }
  return <Pressable {...(props as PressableProps)} onPress={press} />
}

/** A tab's button, which also marks when the way to the screen began. Create it once for each tab. */
export const createProfiledBottomTabBarButton = (screen: string) => (props: BottomTabBarButtonProps) => (
  <ProfiledButton {...props} screen={screen} />
)
