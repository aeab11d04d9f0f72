import { useTranslation } from 'react-i18next'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { BottomSheet } from '@veltra/common-components/bottom-sheet'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { CryptoFullAddress } from '@veltra/funding/components/CryptoFullAddress'
import { useAddressInfo } from '@veltra/funding/components/useAddressInfo'
import { useRenderWithdrawalWarnings } from '@veltra/funding/warnings/useRenderWithdrawalWarnings'
import type { Routes } from '@veltra/navigation/Routes'
import { useParams } from '@veltra/navigation/useParams'

/** A saved address in full, so that people can compare it with the one that they mean. */
export const CryptoWithdrawalFullAddressPanel = () => {
  const { t } = useTranslation()
  const { address } = useParams<Routes.CryptoWithdrawalFullAddressPanel>()
  const { tag } = useAddressInfo(address.asset ?? '', address)
  const renderWarnings = useRenderWithdrawalWarnings(address)
  return (
    <BottomSheet
      scrollable
      title={t('Funding.withdrawalAddress', { asset: getCommonAssetName(address.asset ?? '') })}
    >
      <Layout gap={5}>
        {renderWarnings()}
        <CryptoFullAddress address={String(address.info.address ?? '')} />
        {!!tag && <Text textAlign="center">{tag}</Text>}
      </Layout>
    </BottomSheet>
  )
}
