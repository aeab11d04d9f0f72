import { useTranslation } from 'react-i18next'
import { BottomSheet } from '@veltra/common-components/bottom-sheet'
import { Button } from '@veltra/design/button'
import { Copy } from '@veltra/design/icons/Copy'
import { CopySuccess } from '@veltra/design/icons/CopySuccess'
import { Share } from '@veltra/design/icons/Share'
import { Layout } from '@veltra/design/layout'
import { useCopyDepositAddress } from '@veltra/funding/addresses/useCopyDepositAddress'
import { useShareDepositAddress } from '@veltra/funding/addresses/useShareDepositAddress'
import { CryptoFullAddress } from '@veltra/funding/components/CryptoFullAddress'
import { FundingContextType } from '@veltra/funding/fundingKinds'
import { useFundingSDKAddresses } from '@veltra/funding/sdk/useFundingSDKState'
import { useRenderDepositWarnings } from '@veltra/funding/warnings/useRenderDepositWarnings'
import type { Routes } from '@veltra/navigation/Routes'
import { useParams } from '@veltra/navigation/useParams'
import { BankInfoRow } from '../bankDetails/components/BankInfoRow'

/** A deposit address or an invoice in full, with the tag or memo without which a deposit would be lost. */
export const CryptoDepositFullAddressPanel = () => {
  const { t } = useTranslation()
  const { assetId, address, context } = useParams<Routes.CryptoDepositFullAddressPanel>()
  const renderWarnings = useRenderDepositWarnings()
  const record = useFundingSDKAddresses()?.find(known => known.address === address) ?? { address }
  const share = useShareDepositAddress(assetId)
  const { copiedAddress, onCopyAddress } = useCopyDepositAddress({ address })
  const isInvoice = context === FundingContextType.DEPOSIT_BTC_LIGHTNING
  return (
    <BottomSheet
      scrollable
      title={t(isInvoice ? 'Funding.lightningInvoice' : 'Funding.depositAddress')}
      footer={
        <Layout horizontal gap={4}>
          <Button fullWidth iconStart={Share} text={t('Funding.share')} onPress={() => share(record)} />
          <Button
            fullWidth
            iconStart={copiedAddress ? CopySuccess : Copy}
            tone={copiedAddress ? 'positive' : 'primary'}
            text={t(copiedAddress ? 'Shared.copied' : 'Shared.copy')}
            onPress={onCopyAddress}
          />
        </Layout>
      }
    >
      <Layout gap={5}>
        {renderWarnings()}
        <CryptoFullAddress address={address} />
        <BankInfoRow title={t('DEPOSITS.ACTIONS.TAG')} value={record.tag} />
        <BankInfoRow title={t('DEPOSITS.ACTIONS.MEMO')} value={record.memo} />
      </Layout>
    </BottomSheet>
  )
}
