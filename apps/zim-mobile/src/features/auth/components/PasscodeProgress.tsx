import { StyleSheet, View } from 'react-native'
import { Foundation } from '@veltra/design/Foundation'
import { Layout } from '@veltra/design/layout'
import { useTheme } from '@veltra/design/theme'

const { grey } = Foundation.color
const FILLED = { light: grey[1200], dark: grey[50] }

interface PasscodeProgressProps {
  dotCount: number
  filled: number
}

/** One dot for each digit, filled once it is typed. */
export const PasscodeProgress = ({ dotCount, filled }: PasscodeProgressProps) => {
  const filledColor = FILLED[useTheme()]
  return (
    <Layout horizontal justify="center" gap={6} aria-hidden>
      {Array.from({ length: dotCount }, (_, index) => {
        const isFilled = index < filled
        const backgroundColor = isFilled ? filledColor : grey['opacity-32']
        return (
          <View
            key={index}
            testID={isFilled ? 'filled-dot' : 'empty-dot'}
            style={[styles.dot, { backgroundColor }]}
          />
        )
      })}
    </Layout>
  )
}

const styles = StyleSheet.create({ dot: { width: 12, height: 12, borderRadius: 6 } })
