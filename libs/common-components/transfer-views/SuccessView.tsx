import type { ReactNode } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet } from 'react-native'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { Button } from '@veltra/design/button'
import { CircleIcon } from '@veltra/design/circle-icon'
import { BackHistory } from '@veltra/design/icons/BackHistory'
import { CheckSmall } from '@veltra/design/icons/CheckSmall'
import { CloseSmall } from '@veltra/design/icons/CloseSmall'
import { Layout } from '@veltra/design/layout'
import { Screen } from '@veltra/design/screen'
import { Text } from '@veltra/design/text'
import { ZimTextDuo } from '@veltra/design/text-duo'

export type SuccessViewProps = {
  /** The exchange's code. */
  assetId: string
  /** Formatted, without its unit. */
  amount?: string
  title: string
  /** It has come back while the user was looking. */
  hasFailed?: boolean
  /** Explains what happens next. */
  body?: ReactNode
  onClose: () => void
  onViewTransactionHistory?: () => void
}

/** Tells that the exchange has taken a transfer. */
export const SuccessView = ({
  assetId,
  amount,
  title,
  hasFailed = false,
  body,
  onClose,
  onViewTransactionHistory,
}: SuccessViewProps) => {
  const { t } = useTranslation()
  const tone = hasFailed ? 'negative' : 'positive'
  return (
    <Screen
      scrollable
      footer={
        <Layout gap={3} spacingHorizontal={5}>
          <Button text={t('Shared.done')} onPress={onClose} />
          {onViewTransactionHistory && (
            <Button
              emphasis="medium"
              iconLeft={BackHistory}
              text={t('Funding.cryptoDepositInitiated.viewTransactionHistory')}
              onPress={onViewTransactionHistory}
            />
          )}
        </Layout>
      }
    >
      <Screen.ScrollView contentContainerStyle={styles.fill}>
        <Layout flex justify="center" spacingHorizontal={6}>
          <Layout align="center">
            <CircleIcon icon={hasFailed ? CloseSmall : CheckSmall} tone={tone} size="xl" />
          </Layout>
          <Text type="heading4" tone={tone} textAlign="center" accessibilityRole="header" spacingTop={7}>
            {title}
          </Text>
          {!!amount && (
            <ZimTextDuo
              type="heading2"
              textAlign="center"
              primaryText={amount}
              secondaryText={getCommonAssetName(assetId)}
              spacingBottom={7}
            />
          )}
          {body}
        </Layout>
      </Screen.ScrollView>
    </Screen>
  )
}

const styles = StyleSheet.create({ fill: { flexGrow: 1 } })
