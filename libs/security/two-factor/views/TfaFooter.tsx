/*
 * Draws what stands below a prompt: the way to support, then the submit button and, where another
 * method exists, the button that leads to it. It keeps no state of its own; the caller decides
 * through flags what shows and what is disabled or loading. Only the link to support acts by
 * itself, without a callback.
 */
import { memo } from 'react'
import { openSupportService } from '@veltra/support/openSupportService'
import { recordError } from '@veltra/app-shared/recordError'
import { Button } from '@veltra/design/button'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { SIGN_IN_SUPPORT_FORM_ID } from '../supportIds'
import type { TfaTexts } from './tfaTexts'

export interface TfaFooterProps {
  translations: TfaTexts['footer']
  onPressSubmitButton?: () => void
  onPressChangeMethod?: () => void
  isSubmitButtonDisabled?: boolean
  isSubmitButtonLoading?: boolean
  isChangeMethodAvailable?: boolean
  /**
   * Counts as true when left out. With false, the button for another method also loses its top
   * spacing of 3, as nothing stands above it to keep apart from.
   */
  showSubmitButton?: boolean
}

/**
 * Nobody awaits the form, so a failure to open it goes to recordError instead of ending as an
 * unhandled rejection.
 */
const contactSupport = () => void openSupportService.openForm(SIGN_IN_SUPPORT_FORM_ID).catch(recordError)

export const TfaFooter = memo(
  ({
    translations,
    onPressSubmitButton,
    onPressChangeMethod,
    isSubmitButtonDisabled,
    isSubmitButtonLoading,
    isChangeMethodAvailable = false,
    showSubmitButton = true,
  }: TfaFooterProps) => (
    <Layout spacingHorizontal={5}>
      <Text type="body2" tone="neutral" textAlign="center">
        {translations.havingTrouble}
      </Text>
      <Text
        type="label1"
        tone="brand"
        textAlign="center"
        accessibilityRole="link"
        onPress={contactSupport}
        spacingBottom={4}
      >
        {translations.contactSupportButtonText}
      </Text>
      {showSubmitButton && (
        <Button
          size="lg"
          text={translations.submitButtonText}
          disabled={isSubmitButtonDisabled}
          loading={isSubmitButtonLoading}
          onPress={onPressSubmitButton}
        />
      )}
      {isChangeMethodAvailable && (
        <Button
          emphasis="medium"
          size="lg"
          text={translations.changeMethodText}
          onPress={onPressChangeMethod}
          spacingTop={showSubmitButton ? 3 : 0}
        />
      )}
    </Layout>
  ),
)
