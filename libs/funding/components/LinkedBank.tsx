import type { ReactNode } from 'react'
import { Image, StyleSheet } from 'react-native'
import { CircleIcon } from '@veltra/design/circle-icon'
import { Foundation } from '@veltra/design/Foundation'
import { Bank } from '@veltra/design/icons/Bank'
import { Layout } from '@veltra/design/layout'
import type { SpacingProps } from '@veltra/design/styleUtils'
import { useTheme } from '@veltra/design/theme'

/** Takes a PNG in Base64. */
export const BankLogo = ({ logo }: { logo?: string }) =>
  logo ? (
    <Image source={{ uri: `data:image/png;base64,${logo}` }} style={styles.logo} />
  ) : (
    <CircleIcon icon={Bank} />
  )

type BankFrameProps = SpacingProps & {
  /** The user has to sign in at the bank again. */
  needsReauthorization?: boolean
  children: ReactNode
}

/** Surrounds what is told of a linked bank. */
export const BankFrame = ({ needsReauthorization = false, ...props }: BankFrameProps) => {
  const border = BORDER[useTheme()]
  return (
    <Layout style={[styles.frame, { borderColor: needsReauthorization ? WARNING : border }]} {...props} />
  )
}

const { borderRadius, color } = Foundation
const WARNING = color.yellow[200]
const BORDER = { dark: color.grey['opacity-12'], light: color.grey['opacity-8'] }

const styles = StyleSheet.create({
  frame: { borderWidth: 1, borderRadius: borderRadius[5] },
  logo: { width: 32, height: 32 },
})
