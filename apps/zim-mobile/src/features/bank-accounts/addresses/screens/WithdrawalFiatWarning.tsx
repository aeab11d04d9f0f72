import { Trans, useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { Illustration } from '@veltra/common-components/illustration'
import { Button } from '@veltra/design/button'
import { CircleIcon } from '@veltra/design/circle-icon'
import { CloseSmall } from '@veltra/design/icons/CloseSmall'
import { User } from '@veltra/design/icons/User'
import { Layout } from '@veltra/design/layout'
import { Screen } from '@veltra/design/screen'
import { Text } from '@veltra/design/text'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'
import { accountProfileFullNameSelector } from '@veltra/user-account/identity'

const KEY = 'Funding.fiat.withdrawal.warning'

/** Whose bank account it has to be, before its details are asked for. */
export const WithdrawalFiatWarning = () => {
  const { t } = useTranslation()
  const { assetId, method } = useParams<Routes.WithdrawalFiatWarning>()
  const { navigate, goBack } = useNavigation()
  const name = useSelector(accountProfileFullNameSelector) ?? ''
  const conditions = [
    { icon: User, text: `${KEY}.name` },
    { icon: CloseSmall, text: `${KEY}.jointAccounts` },
  ]

  const handleOnContinue = () => {
    trackEvent('Withdrawal Orchestration Warning Accepted', { assetId })
    navigate(Routes.FiatAddressFormV2, { assetId, method, isEditing: false })
  }
  return (
    <Screen
      scrollable
      header={
        <Screen.NavBar
          title={t(`${KEY}.title`)}
          subtitle={t('Funding.fiat.withdrawal.fiatAddressFormV2.subtitle', { asset: assetId })}
          onBack={goBack}
        />
      }
      footer={
        <Layout spacingHorizontal={5}>
          <Button text={t('Funding.iUnderstand')} onPress={handleOnContinue} isBinding />
        </Layout>
      }
    >
      <Screen.ScrollView>
        <Layout gap={6} spacingHorizontal={6}>
          <Illustration name="deposit" />
          <Text type="heading4" textAlign="center">
            {t(`${KEY}.body`)}
          </Text>
          {conditions.map(({ icon, text }) => (
            <Layout key={text} horizontal align="center" gap={5}>
              <CircleIcon icon={icon} />
              <Layout shrink>
                <Text>
                  <Trans i18nKey={text} values={{ name }} components={[<Text key="name" tone="brand" />]} />
                </Text>
              </Layout>
            </Layout>
          ))}
        </Layout>
      </Screen.ScrollView>
    </Screen>
  )
}
