import { useTranslation } from 'react-i18next'
import { StyleSheet } from 'react-native'
import { Foundation } from '@veltra/design/Foundation'
import { Screen } from '@veltra/design/screen'
import { Text } from '@veltra/design/text'
import { FiatFundingFlowNavBar } from '@veltra/funding/components/FiatFundingFlowNavBar'
import type { Routes } from '@veltra/navigation/Routes'
import { useParams } from '@veltra/navigation/useParams'
import { AccountTypeItem } from './AccountTypeItem'

const TEXTS = 'Funding.selectAccountType'

/** Makes sure that the money comes from an account of the user's: any other is sent back. */
export const SelectAccountType = () => {
  const { t } = useTranslation()
  const { assetId } = useParams<Routes.SelectAccountType>()
  return (
    <Screen scrollable header={<FiatFundingFlowNavBar title={t(`${TEXTS}.navTitle`)} />}>
      <Screen.ScrollView contentContainerStyle={styles.content}>
        <Text type="heading4" accessibilityRole="header">
          {t(`${TEXTS}.title`)}
        </Text>
        <Text tone="neutral">{t(`${TEXTS}.subtitle`)}</Text>
        <AccountTypeItem assetId={assetId} isOwnAccount />
        <AccountTypeItem assetId={assetId} />
      </Screen.ScrollView>
    </Screen>
  )
}

const styles = StyleSheet.create({
  content: { padding: Foundation.spacing[5], gap: Foundation.spacing[5] },
})
