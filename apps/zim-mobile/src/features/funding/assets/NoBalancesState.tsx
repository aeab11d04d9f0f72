import { useTranslation } from 'react-i18next'
import { StyleSheet } from 'react-native'
import { Button } from '@veltra/design/button'
import { Layout } from '@veltra/design/layout'
import { Screen } from '@veltra/design/screen'
import { Text } from '@veltra/design/text'
import { FundingMode } from '@veltra/funding/fundingMode'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'

interface NoBalancesStateProps {
  handleClose: () => void
  isDeposit: boolean
  showBack?: boolean
}

/** Says that there is nothing to choose from, and leads to a deposit. */
export const NoBalancesState = ({ handleClose, isDeposit, showBack = false }: NoBalancesStateProps) => {
  const { t } = useTranslation()
  const { replace, goBack: back } = useNavigation()
  return (
    <Screen
      scrollable
      header={
        <Screen.NavBar
          title={t('Funding.selectCurrency')}
          subtitle={t(isDeposit ? 'Funding.deposit' : 'Funding.withdrawal')}
          onBack={showBack ? back : undefined}
          onClose={handleClose}
        />
      }
      footer={
        <Button
          emphasis="medium"
          spacingHorizontal={5}
          text={t('Funding.deposit')}
          onPress={() => replace(Routes.Funding, { type: FundingMode.Deposit })}
        />
      }
    >
      <Screen.ScrollView contentContainerStyle={styles.fill}>
        <Layout grow align="center" justify="center" spacingHorizontal={5} spacingVertical={9}>
          <Text tone="neutral" textAlign="center">
            {t('Funding.noBalance')}
          </Text>
        </Layout>
      </Screen.ScrollView>
    </Screen>
  )
}

const styles = StyleSheet.create({ fill: { flexGrow: 1 } })
