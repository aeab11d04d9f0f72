import { memo } from 'react'
import { useTranslation } from 'react-i18next'
import { SkeletonLoader } from '@veltra/common-components/skeleton'
import { Button } from '@veltra/design/button'
import { ButtonRow } from '@veltra/design/button-group'
import { Deposit } from '@veltra/design/icons/Deposit'
import { Stake } from '@veltra/design/icons/Stake'
import { Trade } from '@veltra/design/icons/Trade'
import { Transfer } from '@veltra/design/icons/Transfer'
import { Unstake } from '@veltra/design/icons/Unstake'
import { Withdraw } from '@veltra/design/icons/Withdraw'
import type { SpacingProps } from '@veltra/design/styleUtils'

type Press = () => void

export type FundingStakingButtonsProps = SpacingProps & {
  onDepositPress?: Press
  onWithdrawPress?: Press
  onTransferPress?: Press
  onStakingPress?: Press
  onUnstakingPress?: Press
  onTradePress?: Press
  /** Keeps the places of deposits and withdrawals until it is known whether they are offered. The others don't wait. */
  fundingLoading?: boolean
  /** Keeps the places of all. */
  isLoading?: boolean
}

/** Beyond this number the icons stand above the texts. */
const MOST_SIDE_BY_SIDE = 2

/** What can be done with money, as one row of buttons. */
export const FundingStakingButtons = memo(
  ({
    onDepositPress,
    onWithdrawPress,
    onTransferPress,
    onStakingPress,
    onUnstakingPress,
    onTradePress,
    fundingLoading = false,
    isLoading = false,
    ...spacing
  }: FundingStakingButtonsProps) => {
    const { t } = useTranslation()
    const candidates = [
      { text: 'Funding.deposit', icon: Deposit, onPress: onDepositPress, isExpected: fundingLoading },
      { text: 'Funding.withdraw', icon: Withdraw, onPress: onWithdrawPress, isExpected: fundingLoading },
      { text: 'Funding.transfer', icon: Transfer, onPress: onTransferPress },
      { text: 'Staking.earn', icon: Stake, onPress: onStakingPress },
      { text: 'Staking.unstake', icon: Unstake, onPress: onUnstakingPress },
      { text: 'Portfolio.trade', icon: Trade, onPress: onTradePress },
    ]
    if (candidates.every(({ onPress }) => !onPress)) return null

    const buttons = candidates.filter(({ onPress, isExpected }) => onPress ?? isExpected)
    const direction = buttons.length > MOST_SIDE_BY_SIDE ? 'vertical' : 'horizontal'
    return (
      <ButtonRow gap={2} spacingHorizontal={3} spacingVertical={3} {...spacing}>
        {buttons.map(({ text, icon, onPress }) =>
          isLoading || !onPress ? (
            <SkeletonLoader.Button key={text} size="xl" direction={direction} />
          ) : (
            <Button
              key={text}
              emphasis="medium"
              direction={direction}
              iconStart={icon}
              text={t(text)}
              onPress={onPress}
            />
          ),
        )}
      </ButtonRow>
    )
  },
)
