import type { ReactNode } from 'react'
import { useTranslation } from 'react-i18next'
import { KeyboardAwareScreen } from '@veltra/common-components/keyboard-aware-screen'
import { Button } from '@veltra/design/button'
import { Layout } from '@veltra/design/layout'
import { Screen } from '@veltra/design/screen'
import { Text } from '@veltra/design/text'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useFieldTexts } from '../../fields/useFieldTexts'

interface NewFiatAddressViewScreenWrapperProps {
  /** The key of the field. */
  step: string
  children: ReactNode
  isNextDisabled?: boolean
  isNextLoading?: boolean
  handleOnSubmit?: () => void
  showNextButton?: boolean
}

/** A step on the way to a bank account, which asks for one field. */
export const NewFiatAddressViewScreenWrapper = ({
  step,
  children,
  isNextDisabled,
  isNextLoading,
  handleOnSubmit,
  showNextButton = true,
}: NewFiatAddressViewScreenWrapperProps) => {
  const { t } = useTranslation()
  const { goBack, closeFlow } = useNavigation()
  const texts = useFieldTexts()
  const subtitle = texts.subtitle(step)
  return (
    <KeyboardAwareScreen
      scrollable
      header={<Screen.NavBar title={texts.title(step)} onBack={goBack} onClose={closeFlow} />}
      footer={
        handleOnSubmit &&
        showNextButton && (
          <Layout spacingHorizontal={5}>
            <Button
              text={t('Funding.newAddress.next')}
              disabled={isNextDisabled}
              loading={isNextLoading}
              onPress={handleOnSubmit}
            />
          </Layout>
        )
      }
    >
      <Screen.ScrollView keyboardShouldPersistTaps="handled">
        <Layout gap={5} spacingHorizontal={5} spacingVertical={5}>
          {!!subtitle && <Text tone="neutral">{subtitle}</Text>}
          {children}
        </Layout>
      </Screen.ScrollView>
    </KeyboardAwareScreen>
  )
}
