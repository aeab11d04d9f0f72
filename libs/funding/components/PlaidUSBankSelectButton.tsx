import { memo } from 'react'
import type { SpacingProps } from '@veltra/design/styleUtils'
import { getDisplayAccount } from '../details/displayNames'
import { ChoiceCard } from './ChoiceCard'
import { BankFrame, BankLogo } from './LinkedBank'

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
    needsReauthorization,
    accountId,
    institutionId,
    onSelect,
    onPress,
    ...spacing
  }: PlaidUSBankSelectButtonProps) => {
    const press = onSelect && institutionId && accountId ? () => onSelect(institutionId, accountId) : onPress
    return (
      <BankFrame needsReauthorization={needsReauthorization} {...spacing}>
        <ChoiceCard
          icon={<BankLogo logo={logo} />}
          title={name}
          details={getDisplayAccount(accountNumber)}
          onPress={press}
        />
      </BankFrame>
    )
  },
)
