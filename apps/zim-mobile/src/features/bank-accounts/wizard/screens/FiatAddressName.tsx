import { useTranslation } from 'react-i18next'
import { useDispatch } from 'react-redux'
import { LoadNotice } from '@veltra/common-components/list-state/LoadNotice'
import { Card } from '@veltra/design/card'
import { LoadingSpinner } from '@veltra/design/loading'
import { Text } from '@veltra/design/text'
import { setNewWithdrawalAddressInfo } from '@veltra/funding/withdrawals/actions'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'
import { useAccountHolder } from '../../fields/useAccountHolder'
import { NewFiatAddressViewScreenWrapper } from '../components/NewFiatAddressViewScreenWrapper'

interface FiatAddressNameViewProps {
  name: string
  isLoading: boolean
  nextButtonDisabled: boolean
  onNext: () => void
  /** Given where the name could not be loaded. */
  onRetry?: () => void
}

export const FiatAddressNameView = ({
  name,
  isLoading,
  nextButtonDisabled,
  onNext,
  onRetry,
}: FiatAddressNameViewProps) => {
  const { t } = useTranslation()
  return (
    <NewFiatAddressViewScreenWrapper
      step="name_on_account"
      isNextDisabled={nextButtonDisabled}
      handleOnSubmit={onNext}
    >
      {onRetry ? (
        <LoadNotice texts={[t('Funding.newFiatAddress.nameNotLoaded')]} onRetry={onRetry} />
      ) : (
        <Card>
          {isLoading ? (
            <LoadingSpinner isLarge />
          ) : (
            <Text
              type="heading3"
              tone="brand"
              textAlign="center"
              accessibilityRole="text"
              aria-level={undefined}
            >
              {name}
            </Text>
          )}
        </Card>
      )}
    </NewFiatAddressViewScreenWrapper>
  )
}

/** Tells whose bank account it has to be. Withdrawals go to the user alone, so the name can't be edited. */
export const FiatAddressName = () => {
  const { assetId, index, method, address } = useParams<Routes.FiatAddressName>()
  const { navigate, push } = useNavigation()
  const dispatch = useDispatch()
  const { name, isLoading, hasFailed, load } = useAccountHolder()

  const goOn = () => {
    dispatch(setNewWithdrawalAddressInfo({ name_on_account: name }))
    const next = index + 1
    const step = Object.keys(method.validate ?? {})[next]
    const params = { assetId, method, address }
    if (!step) navigate(Routes.FiatAddressConfirmation, params)
    else if (step.startsWith('inter')) navigate(Routes.FiatAddressAddIntermediary, { ...params, index: next })
    else push(Routes.FiatAddressInput, { ...params, index: next, step })
  }
  return (
    <FiatAddressNameView
      name={name}
      isLoading={isLoading}
      nextButtonDisabled={name === ''}
      onNext={goOn}
      onRetry={hasFailed ? load : undefined}
    />
  )
}
