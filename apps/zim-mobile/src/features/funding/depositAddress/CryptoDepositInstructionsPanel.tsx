import { useEffect, useRef, useState } from 'react'
import { BottomSheet } from '@veltra/common-components/bottom-sheet'
import { watchSession } from '@veltra/framework/session'
import { BaseDepositInstructionsPanel } from '@veltra/funding/components/DepositInstructions'
import { FundingMode } from '@veltra/funding/fundingMode'
import { useSDKMethodOfScreen } from '@veltra/funding/sdk/useSDKMethodOfScreen'
import { useGetFormattedValueAndCommonName } from '@veltra/market-data/formatting/useGetFormattedValueAndCommonName'
import type { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'

/**
 * What to know of the network that has just been picked for a deposit. Only a confirmation keeps it: whoever closes the
 * panel in any other way gets the old address back, and can't send coins to one that they haven't read about.
 */
export const CryptoDepositInstructionsPanel = () => {
  const { assetId, onDismiss } = useParams<Routes.CryptoDepositInstructionsPanel>()
  const { addListener, canGoBack, goBack } = useNavigation()
  const method = useSDKMethodOfScreen({ assetId, mode: FundingMode.Deposit })
  const { getFormattedValueAndCommonName } = useGetFormattedValueAndCommonName({
    assetId,
    decimalPrecision: 'funding_decimals',
  })

  const [isOver] = useState(watchSession)
  const isConfirmed = useRef(false)
  const restore = useEffectEvent(() => {
    if (!isConfirmed.current && !isOver()) onDismiss?.()
  })
  useEffect(() => addListener('beforeRemove', restore), [addListener])

  const leave = () => {
    if (canGoBack()) goBack()
  }
  const confirm = () => {
    isConfirmed.current = true
    leave()
  }
  if (!method) return null
  return (
    <BaseDepositInstructionsPanel
      asset={assetId}
      method={method}
      formatAsset={getFormattedValueAndCommonName}
      sheet={BottomSheet}
      onConfirm={confirm}
      onDismiss={leave}
    />
  )
}
