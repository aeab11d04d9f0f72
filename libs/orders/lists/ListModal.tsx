import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Screen } from '@veltra/design/screen'
import { borderRadius, spacing } from '@veltra/design/tokens/metrics'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { isAndroid } from '@veltra/platform/os'

/** A screen with one list that lies over the screen that opened it. */
export const ListModal = ({ title, children }: { title: string; children: ReactNode }) => {
  const { goBack } = useNavigation()
  return (
    <Screen>
      <Screen.NavBar title={title} {...(isAndroid ? { onBack: goBack } : { onClose: goBack })} />
      <View style={styles.frame}>{children}</View>
    </Screen>
  )
}

const styles = StyleSheet.create({
  frame: {
    flex: 1,
    marginHorizontal: spacing[3],
    borderTopLeftRadius: borderRadius[7],
    borderTopRightRadius: borderRadius[7],
    overflow: 'hidden',
  },
})
