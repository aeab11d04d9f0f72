import type { ReactNode } from 'react'
import { View } from 'react-native'
import { useScreenBackgroundColor } from '@veltra/design/screen/colors'
import { isAndroid } from '@veltra/platform/os'

/** On Android the window behind a navigator would show through while its screens move. */
export const AndroidNavigatorWrapper = ({ children }: { children: ReactNode }) => {
  const backgroundColor = useScreenBackgroundColor('neutral')
  return isAndroid ? <View style={{ flex: 1, backgroundColor }}>{children}</View> : children
}
