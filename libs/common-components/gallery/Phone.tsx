import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Foundation } from '@veltra/design/Foundation'

/** Frames a whole screen. */
export const Phone = ({ children }: { children: ReactNode }) => <View style={styles.phone}>{children}</View>

const styles = StyleSheet.create({
  phone: {
    width: '100%',
    maxWidth: 390,
    height: 640,
    borderRadius: Foundation.borderRadius[8],
    overflow: 'hidden',
  },
})
