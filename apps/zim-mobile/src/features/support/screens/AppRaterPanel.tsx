import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { useDispatch, useStore } from 'react-redux'
import type { UnknownAction } from 'redux'
import {
  dismissAppRater,
  pauseShowingAppRater,
  rateApp,
  reshowAppRater,
} from '@veltra/app-shared/appState/actions'
import { config } from '@veltra/app-shared/config'
import { useAndroidBackButton } from '@veltra/app-shared/hooks'
import { recordError } from '@veltra/app-shared/recordError'
import { trackEvent } from '@veltra/app-shared/tracking'
import { BottomSheet, useBottomSheetRef } from '@veltra/common-components/bottom-sheet'
import { Illustration } from '@veltra/common-components/illustration'
import { Button } from '@veltra/design/button'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import type { RootState } from '@veltra/framework/state'
import { recordView } from '@veltra/navigation/recordView'
import { SecondTapDrop } from '@veltra/platform/secondTap'
import { openSupportService } from '@veltra/support/openSupportService'
import { userHashSelector } from '@veltra/user-account/identity'

/** The number chooses the texts. */
const Step = { Initial: 1, Positive: 2, Negative: 3 } as const
type Step = (typeof Step)[keyof typeof Step]

/** Asks whether the user enjoys the app, and lets those who do rate it and the others say what they miss. */
export const AppRaterPanel = () => {
  const { t } = useTranslation()
  const dispatch = useDispatch()
  const { getState } = useStore<RootState>()
  const sheet = useBottomSheetRef()
  const [step, setStep] = useState<Step>(Step.Initial)

  useFocusEffect(useCallback(() => trackEvent('App Rater: Has Opened'), []))
  // Only an answer leads on.
  useAndroidBackButton(() => true)

  const close = (...actions: UnknownAction[]) => {
    for (const action of actions) dispatch(action)
    void sheet.current?.dismiss()
  }
  const answer = (event: string, ...actions: UnknownAction[]) => {
    trackEvent(`App Rater: User Answers ${event}`)
    close(...actions)
  }
  const goTo = (next: Step, event: string) => {
    trackEvent(`App Rater: User Answers ${event}`)
    setStep(next)
  }
  const openSurvey = () => {
    close(reshowAppRater())
    recordView('SubmitFeedback')
    openSupportService
      .openQualtricsSurvey(config.VELTRA_QUALTRICS_SURVEY_ID, userHashSelector(getState()))
      .catch(recordError)
  }

  const later = {
    negative: () => answer('Not Now', pauseShowingAppRater()),
    dismiss: () => answer('Do Not Show Again', dismissAppRater()),
  }
  const press = {
    [Step.Initial]: {
      positive: () => goTo(Step.Positive, 'Yes'),
      negative: () => goTo(Step.Negative, 'No'),
      dismiss: () => answer('Ask Me Later', pauseShowingAppRater()),
    },
    [Step.Positive]: { positive: () => close(reshowAppRater(), rateApp()), ...later },
    [Step.Negative]: { positive: openSurvey, ...later },
  }[step]

  const say = (text: string) => t(`AppRaterDialog.message${step}.${text}`)
  return (
    <BottomSheet
      ref={sheet}
      disableInteraction
      accessibilityLabel={say('title')}
      footer={
        <Layout gap={4}>
          <Button text={say('positive')} onPress={press.positive} />
          <Button text={say('negative')} tone="neutral" emphasis="medium" onPress={press.negative} />
          <Button text={say('dismiss')} tone="neutral" emphasis="low" onPress={press.dismiss} />
        </Layout>
      }
    >
      <Illustration name="globe" context="bottom-sheet" />
      <Text type="heading5" textAlign="center" accessibilityRole="header" spacingTop={6} spacingBottom={3}>
        {say('title')}
      </Text>
      {/* The next answers stand where the last ones did. */}
      <SecondTapDrop key={step} />
    </BottomSheet>
  )
}
