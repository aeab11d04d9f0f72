import { useTranslation } from 'react-i18next'
import { TopBanners } from '@veltra/common-components/banners'
import { Button } from '@veltra/design/button'
import { Layout } from '@veltra/design/layout'
import { NavBar } from '@veltra/design/nav-bar'
import { Screen } from '@veltra/design/screen'
import { Text } from '@veltra/design/text'
import type { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'
import { FUTURES_BANNERS } from '../components/banners'
import { TransferConfirmationHeading } from '../components/TransferConfirmationHeading'

/** The money moves. Nothing else is left in the stack, so going back leaves the flow. */
export const TransferSuccess = () => {
  const { t } = useTranslation()
  const { assetName, amount } = useParams<Routes.TransferSuccess>()
  const { goBack: back } = useNavigation()
  return (
    <Screen
      scrollable
      header={
        <Screen.NavBar title={t('Transfer.Success.title')}>
          <NavBar.Top>
            <TopBanners extraBanners={FUTURES_BANNERS} />
          </NavBar.Top>
        </Screen.NavBar>
      }
      footer={<Button spacingHorizontal={5} text={t('Transfer.Success.done')} onPress={back} />}
    >
      <Screen.ScrollView>
        <Layout spacingHorizontal={5}>
          <TransferConfirmationHeading
            assetName={assetName}
            amount={amount}
            title={t('Transfer.Success.heading')}
          />
          <Text tone="neutral" textAlign="center">
            {t('Transfer.Success.balanceUpdate')}
          </Text>
        </Layout>
      </Screen.ScrollView>
    </Screen>
  )
}
