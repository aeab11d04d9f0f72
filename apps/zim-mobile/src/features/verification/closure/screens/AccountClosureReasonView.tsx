import { useState } from 'react'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { ScreenWrapper } from '@veltra/onboarding/frame/ScreenWrapper'
import { VerifyEmailHeader } from '@veltra/onboarding/frame/VerifyEmailHeader'
import { MultipleSelectList } from '@veltra/onboarding/inputs/MultipleSelectList'
import { useSettingsLock } from '@veltra/user-account/useSettingsLock'
import { useClosureReasons } from '../reasons'
import { useLeaveClosure } from '../useLeaveClosure'

const Header = () => <VerifyEmailHeader onClosePress={useLeaveClosure()} />

/** Asks why the user wants to leave. */
export const AccountClosureReasonView = () => {
  const { navigate } = useNavigation()
  const reasons = useClosureReasons()
  /** In the order in which they were chosen. */
  const [chosen, setChosen] = useState<readonly string[]>([])

  const toggle = (label: string) =>
    setChosen(chosen.includes(label) ? chosen.filter(other => other !== label) : [...chosen, label])
  const goOn = () => {
    trackEvent('Onboarding - Reason for Closing: Continue', { reasons: chosen })
    navigate('AccountClosureConfirmation', {
      reasons: chosen.flatMap(label => reasons.filter(reason => reason.label === label)),
    })
  }
  if (useSettingsLock(useLeaveClosure())) return null
  return (
    <ScreenWrapper
      route="AccountClosureReason"
      Header={Header}
      primaryButtonDisabled={chosen.length === 0}
      onPrimaryButtonPress={goOn}
    >
      <MultipleSelectList data={reasons.map(({ label }) => label)} selectedData={chosen} onSelect={toggle} />
    </ScreenWrapper>
  )
}
