import { memo } from 'react'
import { Image, StyleSheet } from 'react-native'
import { CircleIcon } from '@veltra/design/circle-icon'
import { Foundation } from '@veltra/design/Foundation'
import { Bank } from '@veltra/design/icons/Bank'
import { Layout } from '@veltra/design/layout'
import type { SpacingProps } from '@veltra/design/styleUtils'
import { useTheme } from '@veltra/design/theme'
import { getDisplayAccount } from '../details/displayNames'
import { ChoiceCard } from './ChoiceCard'

export type PlaidUSBankSelectButtonProps = SpacingProps & {
  name: string
  accountNumber: string
  /** A PNG in Base64. */
  logo?: string
  /** The user has to sign in at the bank again. */
  needsReauthorization?: boolean
  accountId?: string
  institutionId?: string
  onSelect?: (institutionId: string, accountId: string) => void
  /** For a press that `onSelect` can't take. */
  onPress?: () => void
}

/** An account at a bank that the user has linked. */
export const PlaidUSBankSelectButton = memo(
  ({
    name,
    accountNumber,
    logo,
    needsReauthorization = false,
    accountId,
    institutionId,
    onSelect,
    onPress,
    ...spacing
  }: PlaidUSBankSelectButtonProps) => {
    const border = BORDER[useTheme()]
    const press = onSelect && institutionId && accountId ? () => onSelect(institutionId, accountId) : onPress
    return (
      <Layout style={[styles.frame, { borderColor: needsReauthorization ? WARNING : border }]} {...spacing}>
        <ChoiceCard
          icon={
            logo ? (
              <Image source={{ uri: `data:image/png;base64,${logo}` }} style={styles.logo} />
            ) : (
              <CircleIcon icon={Bank} />
            )
          }
          title={name}
          details={getDisplayAccount(accountNumber)}
          onPress={press}
        />
      </Layout>
    )
  },
)

const { borderRadius, color } = Foundation
const WARNING = color.yellow[200]
const BORDER = { dark: color.grey['opacity-12'], light: color.grey['opacity-8'] }

const styles = StyleSheet.create({
  frame: { borderWidth: 1, borderRadius: borderRadius[5] },
  logo: { width: 32, height: 32 },
})
