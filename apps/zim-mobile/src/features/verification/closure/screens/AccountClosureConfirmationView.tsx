import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { TopBanners } from '@veltra/common-components/banners/TopBanners'
import { useBlockScreenWhileLoading } from '@veltra/common-components/hooks/useBlockScreenWhileLoading'
import { Close } from '@veltra/design/icons/Close'
import { Unstake } from '@veltra/design/icons/Unstake'
import { Withdraw } from '@veltra/design/icons/Withdraw'
import { Layout } from '@veltra/design/layout'
import { NavBar } from '@veltra/design/nav-bar'
import { Screen } from '@veltra/design/screen'
import { Switch } from '@veltra/design/switch'
import { Text } from '@veltra/design/text'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'
import { ScreenWrapper } from '@veltra/onboarding/frame/ScreenWrapper'
import { isClosingSelector, useClosure } from '../useClosure'
import { useLeaveClosure } from '../useLeaveClosure'

const TEXTS = 'ONBOARDING.ACCOUNT_CLOSURE_CONFIRMATION'
/** A check mark would say that it is done. */
const TASKS = { STEP1: Withdraw, STEP2: Unstake, STEP3: Close }

const Header = () => {
  const { goBack } = useNavigation()
  const leave = useLeaveClosure()
  const isClosing = useSelector(isClosingSelector)
  return (
    <Screen.NavBar onBack={() => !isClosing && goBack()} onClose={() => !isClosing && leave()}>
      <NavBar.Top>
        <TopBanners />
      </NavBar.Top>
    </Screen.NavBar>
  )
}

/** Says what it means to leave, and asks whether the user has understood it. */
export const AccountClosureConfirmationView = () => {
  const { t } = useTranslation()
  const { reasons } = useParams<'AccountClosureConfirmation'>()
  const { isClosing, close } = useClosure(reasons)
  const [isConfirmed, setIsConfirmed] = useState(false)
  useBlockScreenWhileLoading(isClosing)
  return (
    <ScreenWrapper
      route="AccountClosureConfirmation"
      Header={Header}
      primaryButtonDisabled={!isConfirmed}
      isLoading={isClosing}
      onPrimaryButtonPress={close}
    >
      <Layout gap={3}>
        {Object.entries(TASKS).map(([step, Icon]) => (
          <Layout key={step} horizontal align="center" gap={3}>
            <Icon size="sm" tone="neutral" />
            <Layout shrink>
              <Text>{t(`${TEXTS}.${step}`)}</Text>
            </Layout>
          </Layout>
        ))}
      </Layout>
      <Text type="body1" tone="neutral" spacingTop={7}>
        {t(`${TEXTS}.INFO`)}
      </Text>
      <Layout grow justify="end">
        <Layout horizontal align="center" gap={4}>
          <Switch
            selected={isConfirmed}
            onChange={setIsConfirmed}
            accessibilityLabel={t(`${TEXTS}.CONFIRM_CHECK`)}
          />
          <Layout shrink>
            <Text tone="neutral">{t(`${TEXTS}.CONFIRM_CHECK`)}</Text>
          </Layout>
        </Layout>
      </Layout>
    </ScreenWrapper>
  )
}
