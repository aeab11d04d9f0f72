import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSpacingStyle } from '../hooks'
import { ALIGN_SELF_MAP, type AlignSelf } from '../layout/alignment'
import type { SpacingProps } from '../styleUtils'

export type DiscProps = SpacingProps & { alignSelf?: AlignSelf; testID?: string }

/** The tinted circle behind an icon or a short text. */
export const Disc = ({
  size,
  color,
  alignSelf,
  testID,
  children,
  ...props
}: DiscProps & { size: number; color: string; children: ReactNode }) => {
  const { spacingStyle } = useSpacingStyle(props)
  return (
    <View
      testID={testID}
      style={[
        styles.disc,
        { width: size, height: size, borderRadius: size / 2, backgroundColor: color },
        alignSelf && { alignSelf: ALIGN_SELF_MAP[alignSelf] },
        spacingStyle,
      ]}
    >
      {children}
    </View>
  )
}

const styles = StyleSheet.create({
  disc: { flexShrink: 0, alignItems: 'center', justifyContent: 'center' },
})
