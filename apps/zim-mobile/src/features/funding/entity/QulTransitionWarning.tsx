import { Trans, useTranslation } from 'react-i18next'
import { StyleSheet } from 'react-native'
import { useDispatch, useSelector } from 'react-redux'
import {
  qulDepositArticleURLSelector,
  qulWithdrawArticleURLSelector,
} from '@veltra/app-shared/flags/featureSelectors'
import { dateTimePresets } from '@veltra/app-shared/intl/dateTimePresets'
import { recordError } from '@veltra/app-shared/recordError'
import { Illustration } from '@veltra/common-components/illustration'
import { Button } from '@veltra/design/button'
import { Foundation } from '@veltra/design/Foundation'
import { Screen } from '@veltra/design/screen'
import { Text } from '@veltra/design/text'
import { loadAssetDepositMethods } from '@veltra/funding/deposits/actions'
import { useIsFirstScreen } from '@veltra/navigation/useIsFirstScreen'
import { FundingMode } from '@veltra/funding/fundingMode'
import {
  acknowledgeQulTransition,
  isBeforeQulTransition,
  useQulTransitionDate,
} from '@veltra/funding/start/qulTransition'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'
import { canOpenLink, openLink } from '@veltra/platform/links'

const ARTICLES = {
  [FundingMode.Deposit]: qulDepositArticleURLSelector,
  [FundingMode.Withdraw]: qulWithdrawArticleURLSelector,
}

const openArticle = async (url: string) => {
  if (url && (await canOpenLink(url))) await openLink(url)
}

/** Tells once, before the day and after it, that another company holds the user's account. */
export const QulTransitionWarning = () => {
  const { t, i18n } = useTranslation()
  const dispatch = useDispatch()
  const { navigate, goBack } = useNavigation()
  const isFirst = useIsFirstScreen()
  const params = useParams<Routes.QulTransitionWarning>()
  const { assetId, type } = params
  const article = useSelector(ARTICLES[type]) ?? ''
  const date = useQulTransitionDate()
  const isBefore = isBeforeQulTransition(date)

  const goOn = () => {
    if (type === FundingMode.Deposit) {
      dispatch(loadAssetDepositMethods(assetId))
      navigate(Routes.WireTransferInstructions, { ...params })
    } else navigate(Routes.WithdrawalAmount, params)
    acknowledgeQulTransition(type, isBefore)
  }
  return (
    <Screen
      scrollable
      header={<Screen.NavBar onClose={isFirst ? goBack : undefined} onBack={isFirst ? undefined : goBack} />}
      footer={
        <Button spacingHorizontal={5} size="xl" text={t('Funding.iUnderstand')} onPress={goOn} isBinding />
      }
    >
      <Screen.ScrollView contentContainerStyle={styles.content}>
        <Illustration name="warning" />
        <Text type="heading4" textAlign="center" accessibilityRole="header">
          {t(`QULRegulatoryNotice.${type}Title`)}
        </Text>
        <Text type="body1" textAlign="center">
          <Trans
            i18nKey={`QULRegulatoryNotice.${type}${isBefore ? '' : 'Post'}Body`}
            values={{ date: date ? dateTimePresets.DATE_FULL(i18n.language)(date) : '' }}
            components={[
              <Text key="text" type="body1" tone="neutral" />,
              <Text
                key="article"
                type="heading5"
                tone="brand"
                accessibilityRole="link"
                aria-level={undefined}
                onPress={() => void openArticle(article).catch(recordError)}
              />,
            ]}
          />
        </Text>
      </Screen.ScrollView>
    </Screen>
  )
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: Foundation.spacing[6], gap: Foundation.spacing[5] },
})
