import { useEffect, useRef } from 'react'
import { useDispatch, useSelector, useStore } from 'react-redux'
import { TfaId } from '@veltra/api/enumerations'
import { getApiErrorCode } from '@veltra/api/errorCodes'
import { isRefusal } from '@veltra/api/errorCodes/isRefusal'
import { SEGMENTATION } from '@veltra/api/segmentation'
import { SETTLED_AFTER_MS } from '@veltra/api/sentSettings'
import { usePrepareTfaChallenge } from '@veltra/security/two-factor/usePrepareTfaChallenge'
import type { RootState } from '@veltra/framework/state'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import { loadTfaChallenge } from '@veltra/user-account/actions'
import { loadingTfaChallengeSelector } from '@veltra/user-account/tfaChallenge'
import {
  fundingTfaMethodSelector,
  hasFundingTfaForDepositsSelector,
} from '@veltra/user-account/tradingProtection'
import { useNewProtection } from '@veltra/user-account/useNewProtection'
import { setSelectedCryptoDepositAddress } from '../deposits/actions'
import { FundingMode } from '../fundingMode'
import { isPermissionDenied, isTfaError } from '../isTfaError'
import type { FundingSDKMethod } from '../methods/types'
import { invalidateFundingSDK } from '../sdk/invalidateFundingSDK'
import type { FundingSDKAddress } from '../sdk/stores'
import { useVwebMutation } from '../sdk/useVwebMutation'
import { useFundingTfa } from '../useFundingTfa'

interface AddressCreation {
  /** The exchange code. */
  assetId: string
  /** The address that shows. */
  selectedAddress?: FundingSDKAddress
  selectedMethod?: FundingSDKMethod
  /** Asks for the first address by itself. Mount the hook once the addresses are there: they may hold one already. */
  autoGenerate: boolean
}

/** Gets a new address for deposits from the exchange, with the second factor where the account asks for it. */
export const useDepositAddressCreation = ({
  assetId,
  selectedAddress,
  selectedMethod,
  autoGenerate,
}: AddressCreation) => {
  const dispatch = useDispatch()
  const store = useStore<RootState>()
  const isTfaNeeded = useSelector(hasFundingTfaForDepositsSelector)
  const tfaMethod = useSelector(fundingTfaMethodSelector)
  const isNewlyProtected = useNewProtection()
  const { isLoadingTfaChallenge, tfaChallenge } = usePrepareTfaChallenge(tfaMethod, TfaId.Funds, {
    fetchOnMount: isTfaNeeded,
  })

  const { mutateAsync, reset, isPending, isSuccess, data, error } = useVwebMutation('createDepositAddress')
  const errorCode = error ? getApiErrorCode(error) : undefined
  const isKey = tfaMethod === 'webauthn'
  // A key can't answer the same challenge again, so its prompt closes as after any other failure.
  const isAnswerWrong = !isKey && isTfaError(tfaMethod, errorCode)

  const generate = async (otp: string | null) => {
    if (!selectedMethod || isPending) return
    const { name: method } = selectedMethod
    const creation = mutateAsync({ payload: { asset: assetId, method, otp } })
    if (isKey && otp !== null) dispatch(loadTfaChallenge(TfaId.Funds, SEGMENTATION.Feature.Withdrawal))
    try {
      const { result } = await creation
      // Even if the user has left in the meantime: an older one that they had picked would hide it.
      dispatch(setSelectedCryptoDepositAddress(method, result.address))
    } catch (failure) {
      if (isRefusal(failure)) {
        // The next try then asks for the second factor.
        if (isPermissionDenied(getApiErrorCode(failure)))
          void isNewlyProtected(hasFundingTfaForDepositsSelector)
        return
      }
      // It may be there all the same, and then counts. The exchange's lists come late.
      void invalidateFundingSDK()
      setTimeout(() => void invalidateFundingSDK(), SETTLED_AFTER_MS)
    }
  }

  const { openTfa, setTfaError } = useFundingTfa({
    mode: FundingMode.Deposit,
    onComplete: otp => void generate(otp),
    onCancel: () => {
      if (isAnswerWrong) reset()
    },
    isLoading: isPending,
    backOnApiSuccess: isSuccess,
    backOnApiError: errorCode !== undefined && !isAnswerWrong,
  })
  // What a key is to sign may have been asked for since this was drawn.
  const isPreparing = () => isKey && loadingTfaChallengeSelector(store.getState())
  const goToFundingTfa = () => {
    if (!tfaMethod || isPreparing()) return
    openTfa({
      method: tfaMethod,
      action: TfaId.Funds,
      challenge: tfaChallenge,
      useSignInTfaForWithdrawing: false,
    })
  }
  const tellWrongAnswer = useEffectEvent(() => setTfaError(tfaMethod))
  useEffect(() => {
    if (isAnswerWrong) tellWrongAnswer()
  }, [isAnswerWrong, error])

  const generateProtected = () => {
    if (isTfaNeeded && tfaMethod) goToFundingTfa()
    else void generate(null)
  }

  // Once for each method that the user picks, and never because an address that was there is loaded anew.
  const pickedMethod = useRef<string>(undefined)
  const methodName = selectedMethod?.name
  const canGenerate = selectedMethod?.flowSpecificInfo?.StandardCryptoDeposit?.canGenerateNewAddress
  const generateFirst = useEffectEvent(() => {
    if (pickedMethod.current === methodName || errorCode || isPending) return
    if (!selectedAddress && isTfaNeeded && isPreparing()) return
    pickedMethod.current = methodName
    if (!selectedAddress) generateProtected()
  })
  useEffect(() => {
    if (autoGenerate && canGenerate) generateFirst()
  }, [autoGenerate, canGenerate, methodName, isLoadingTfaChallenge])

  // The exchange had made the first one, although its answer was lost. Another would use up what the user may have.
  const hasAddress = selectedAddress !== undefined
  const forgetLostAnswer = useEffectEvent(() => {
    if (error && !isRefusal(error)) reset()
  })
  useEffect(() => {
    if (hasAddress) forgetLostAnswer()
  }, [hasAddress])

  const isMissing = !selectedAddress && selectedMethod !== undefined
  const isGenerating = isPending || (isTfaNeeded ? isLoadingTfaChallenge : isMissing)
  const isWaitingForTfa = isTfaNeeded && !isPending && isMissing
  return {
    isGenerating,
    initiateGenerateDepositAddress: generateProtected,
    requiresAddressGeneration: (isPending || isMissing) && !error,
    /** The user has to give a second factor first. */
    showTfaText: !isGenerating && isWaitingForTfa,
    goToFundingTfa,
    /** The one that this screen has got. */
    createdAddress: data?.result.address,
    depositAddressCreationErrorCode: errorCode,
    resetAddressGenerationState: reset,
    /** To be asked first: what is missing also counts as being generated. */
    hasError:
      !selectedMethod ||
      (errorCode !== undefined && !isAnswerWrong) ||
      (isMissing && !isPending && canGenerate === false),
  }
}
