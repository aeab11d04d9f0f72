import type { ReactNode } from 'react'
import { useTranslation } from 'react-i18next'
import { Button } from '@veltra/design/button'
import { ButtonRow } from '@veltra/design/button-group'
import { BackHistory } from '@veltra/design/icons/BackHistory'
import { Repeat } from '@veltra/design/icons/Repeat'
import { Share } from '@veltra/design/icons/Share'
import { Layout } from '@veltra/design/layout'
import type { FundingSDKAddress } from '@veltra/funding/sdk/stores'
import { useRenderDepositWarnings } from '@veltra/funding/warnings/useRenderDepositWarnings'
import type { CryptoAddressViewProps } from './CryptoAddressView'

type AddressFooterProps = Pick<
  CryptoAddressViewProps,
  | 'error'
  | 'onRetry'
  | 'cancelAddressGeneration'
  | 'goToFundingTfa'
  | 'onShareAddressPress'
  | 'onTransactionHistoryPress'
> & {
  /** Absent while none shows. */
  address?: FundingSDKAddress
  isWaitingForTfa: boolean
  networkStatus: ReactNode
}

/** What the user can do next. */
export const AddressFooter = ({ address, networkStatus, ...props }: AddressFooterProps) => {
  const { t } = useTranslation()
  const renderWarnings = useRenderDepositWarnings()
  const { onRetry, cancelAddressGeneration } = props
  if (props.error) {
    return (
      <Layout gap={4} spacingHorizontal={5}>
        {networkStatus}
        {onRetry && <Button iconStart={Repeat} text={t('Login.retry')} onPress={onRetry} />}
        {cancelAddressGeneration && (
          <Button emphasis="medium" text={t('Shared.cancel')} onPress={cancelAddressGeneration} />
        )}
      </Layout>
    )
  }
  if (props.isWaitingForTfa) {
    return (
      <Layout gap={4} spacingHorizontal={5}>
        {networkStatus}
        <Button text={t('Funding.generatingAddressInputTfa')} onPress={props.goToFundingTfa} />
      </Layout>
    )
  }
  if (!address) return null
  return (
    <Layout gap={4} spacingHorizontal={5}>
      {renderWarnings()}
      <ButtonRow gap={4}>
        <Button
          iconStart={Share}
          text={t('Funding.share')}
          onPress={() => props.onShareAddressPress(address)}
        />
        <Button
          emphasis="medium"
          iconStart={BackHistory}
          text={t('Funding.cryptoDepositInitiated.viewTransactionHistory')}
          onPress={props.onTransactionHistoryPress}
        />
      </ButtonRow>
    </Layout>
  )
}
