import { useTranslation } from 'react-i18next'
import { useDispatch } from 'react-redux'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { Button } from '@veltra/design/button'
import { clearWithdrawalAddressInterbankInfo } from '@veltra/funding/withdrawals/actions'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'
import { IllustratedStep } from '../components/IllustratedStep'

interface FiatAddressAddIntermediaryViewProps {
  onSkipPress: () => void
  onContinuePress: () => void
}

export const FiatAddressAddIntermediaryView = ({
  onSkipPress,
  onContinuePress,
}: FiatAddressAddIntermediaryViewProps) => {
  const { t } = useTranslation()
  return (
    <IllustratedStep
      illustration="globe"
      title={t('Funding.newFiatAddress.addIntermediary')}
      paragraphs={[
        t('Funding.newFiatAddress.addIntermediaryDescription'),
        t('Funding.newFiatAddress.addIntermediaryDescription2'),
      ]}
    >
      <Button emphasis="medium" text={t('Shared.skip')} onPress={onSkipPress} />
      <Button text={t('Funding.newAddress.next')} onPress={onContinuePress} />
    </IllustratedStep>
  )
}

/** Some transfers pass another bank, whose details the user may give, or skip as a whole. */
export const FiatAddressAddIntermediary = () => {
  const { assetId, index, method, address } = useParams<Routes.FiatAddressAddIntermediary>()
  const { replace } = useNavigation()
  const dispatch = useDispatch()
  const steps = Object.keys(method.validate ?? {})
  const params = { assetId, method, address }

  const skip = () => {
    trackEvent('Skip Intermediary Bank Pressed')
    dispatch(clearWithdrawalAddressInterbankInfo())
    const next = steps.findIndex((step, place) => place > index && !step.startsWith('inter'))
    const step = steps[next]
    if (!step) return replace(Routes.FiatAddressConfirmation, params)
    const route = step === 'name_on_account' ? Routes.FiatAddressName : Routes.FiatAddressInput
    replace(route, { ...params, index: next, step })
  }
  return (
    <FiatAddressAddIntermediaryView
      onSkipPress={skip}
      onContinuePress={() => replace(Routes.FiatAddressInput, { ...params, index, step: steps[index] ?? '' })}
    />
  )
}
