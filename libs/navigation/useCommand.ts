import { NavigationRouteContext, useNavigation } from '@react-navigation/native'
import { use } from 'react'

/**
 * Screens stay mounted below others, and late answers reach them even when they are gone. What they would open or close then
 * is not theirs any more, so it is left undone, and the console names the screen to mend.
 */
export const useCommand = () => {
  const navigation = useNavigation()
  const screen = use(NavigationRouteContext)?.name ?? 'The app'
  return (command: string, obey: () => void) => {
    if (navigation.isFocused()) return obey()
    console.warn(
      `${screen} isn't in front, so it can't ${command}. What leads on later waits with useWhenInFront; ` +
        'what follows a sheet that closes is its leadTo or leadOn.',
    )
  }
}
