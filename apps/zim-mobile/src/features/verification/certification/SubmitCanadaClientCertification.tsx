import { useState } from 'react'
import { Trans, useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { config } from '@veltra/app-shared/config'
import { canadaSelfCertificationModalWithoutMarginSelector } from '@veltra/app-shared/flags/featureSelectors'
import { recordError } from '@veltra/app-shared/recordError'
import { Button } from '@veltra/design/button'
import { Layout } from '@veltra/design/layout'
import { Screen } from '@veltra/design/screen'
import { Text } from '@veltra/design/text'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { RadioButton } from '@veltra/onboarding/inputs/RadioButton'
import { isAndroid } from '@veltra/platform/os'
import { openSupportService } from '@veltra/support/openSupportService'
import { accountProfileCountrySelector } from '@veltra/user-account/identity'
import type { CanadaCertificationType } from '@veltra/user-account/marginEligibility/actions'
import { AccountSectionItem } from '@veltra/user-account/rows/AccountSectionItem'

const TEXTS = 'Account.settings.clientCertification.certificationPanel'
const OPTIONS: readonly CanadaCertificationType[] = ['permitted', 'accredited', 'eligible', 'none']

const openArticle = (article?: string) => () =>
  void openSupportService.openArticle(article ?? '').catch(recordError)
const onClientStatusLinkPress = openArticle(config.VELTRA_CLIENT_CERTIFICATION_ARTICLE_ID)
const onMarginEligibilityLinkPress = openArticle(config.VELTRA_CANADA_MARGIN_CERTIFICATION_ARTICLE_ID)

const plain = <Text type="body1" />
const linkTo = (onPress: () => void) => <Text type="body1" tone="brand" role="link" onPress={onPress} />

/** Says what the certification is for, without margin trading where it isn't offered. */
const Introduction = () => {
  const { t } = useTranslation()
  const withoutMargin = useSelector(canadaSelfCertificationModalWithoutMarginSelector)
  const texts = withoutMargin ? `${TEXTS}.withoutMargin` : TEXTS
  return (
    <>
      <Text type="body1">{t(`${texts}.description1`)}</Text>
      {!withoutMargin && <Text type="body1">{t(`${texts}.description2`)}</Text>}
      <Text type="body1">
        <Trans
          i18nKey={`${texts}.learnMore`}
          components={[plain, linkTo(onClientStatusLinkPress), plain, linkTo(onMarginEligibilityLinkPress)]}
        />
      </Text>
    </>
  )
}

interface OptionRowProps {
  option: CanadaCertificationType
  isSelected: boolean
  onPress: () => void
}

const OptionRow = ({ option, isSelected, onPress }: OptionRowProps) => {
  const { t } = useTranslation()
  const isDescribed = option !== 'none'
  return (
    <AccountSectionItem
      left={<RadioButton selected={isSelected} />}
      title={t(`${TEXTS}.options.${option}.label`)}
      titleType="label1"
      alignItems={isDescribed ? 'flex-start' : 'center'}
      subtitle={
        isDescribed && (
          <Text type="body2" tone="neutral">
            {t(`${TEXTS}.options.${option}.description`)}
          </Text>
        )
      }
      isSelected={isSelected}
      onPress={onPress}
    />
  )
}

/** Asks Canadians what kind of investor they are, which decides how much they may buy. */
export const SubmitCanadaClientCertification = () => {
  const { t } = useTranslation()
  const { navigate, goBack } = useNavigation()
  const [chosen, setChosen] = useState<CanadaCertificationType>()
  const hasCountry = !!useSelector(accountProfileCountrySelector)
  const onConfirm = () => chosen && navigate(Routes.ConfirmCanadaClientCertificationPanel, { option: chosen })
  if (!hasCountry) return null

  return (
    <Screen
      scrollable
      header={
        <Screen.NavBar
          title={t(`${TEXTS}.title`)}
          {...(isAndroid ? { onBack: goBack } : { onClose: goBack })}
        />
      }
      footer={
        <Layout spacingHorizontal={5}>
          <Button text={t('Shared.submit')} disabled={!chosen} onPress={onConfirm} />
        </Layout>
      }
    >
      <Screen.ScrollView>
        <Layout gap={4} spacingHorizontal={5} spacingVertical={5}>
          <Introduction />
        </Layout>
        <Layout spacingHorizontal={2} role="radiogroup" aria-label={t(`${TEXTS}.title`)}>
          {OPTIONS.map(option => (
            <OptionRow
              key={option}
              option={option}
              isSelected={option === chosen}
              onPress={() => setChosen(option)}
            />
          ))}
        </Layout>
        <Text type="body2" tone="neutral" spacingHorizontal={5} spacingVertical={5}>
          {t(`${TEXTS}.description3`)}
        </Text>
      </Screen.ScrollView>
    </Screen>
  )
}
