import { useRef } from 'react'
import { useTranslation } from 'react-i18next'
import { useDispatch } from 'react-redux'
import { openInAppBrowser } from '@veltra/support/openInAppBrowser'
import { BottomSheet } from '@veltra/common-components/bottom-sheet'
import { useUnmount } from '@veltra/common-components/hooks/useUnmount'
import { Button } from '@veltra/design/button'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import type { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'
import { setSuitabilityLimitConfirmationStatus } from '@veltra/order-form/draft/actions'
import type { SuitabilityLimitConfirmation } from '@veltra/order-form/draft/state'

/** Asks whether to go on with an order that exceeds what suits the user. The flow that sent the order waits for the answer. */
export const OrderSuitabilityLimitExceededPanel = () => {
  const { t } = useTranslation()
  const dispatch = useDispatch()
  const { goBack } = useNavigation()
  const { isModal } = useParams<Routes.OrderSuitabilityLimitExceededPanel>()
  const say = (key: string) => t(`orderForm.panels.suitabilityLimitExceeded.${key}`)
  const isAnswered = useRef(false)
  const tell = (status: SuitabilityLimitConfirmation) => {
    isAnswered.current = true
    dispatch(setSuitabilityLimitConfirmationStatus(status))
  }
  const answer = (status: SuitabilityLimitConfirmation) => () => {
    tell(status)
    goBack()
  }
  // The back button takes the screen away without a word, and the order would wait for its answer forever.
  useUnmount(() => {
    if (!isAnswered.current) tell('canceled')
  })
  return (
    <BottomSheet isInsideModal={isModal} onDismiss={answer('canceled')}>
      <Text type="label1" tone="neutral" textAlign="center">
        {say('description')}
      </Text>
      <Button text={say('learnMoreButton')} emphasis="none" onPress={learnMore} spacingVertical={3} />
      <Layout gap={3}>
        <Button text={say('cancelButton')} onPress={answer('canceled')} />
        <Button
          text={say('submitButton')}
          tone="primary"
          emphasis="medium"
          onPress={answer('confirmed')}
          isBinding
        />
      </Layout>
    </BottomSheet>
  )
}

const learnMore = () => void openInAppBrowser('suitabilityWarnings')
