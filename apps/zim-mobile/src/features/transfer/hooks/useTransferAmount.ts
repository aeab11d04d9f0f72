import { useEffect, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { useDispatch, useSelector } from 'react-redux'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { NumberValue } from '@veltra/framework/NumberValue'
import { isFuturesSignedInSelector } from '@veltra/futures/slice/access'
import { getFuturesTransferInfo } from '@veltra/futures/slice/actions'
import {
  futuresAssetTransferInfoSelector,
  isFuturesTransferInfoLoadingSelector,
} from '@veltra/futures/slice/fees'
import { assetSelector } from '@veltra/market-data/assets/selectors'
import { AssetFormatter } from '@veltra/market-data/formatting/selectors'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useBalanceFormatter } from '@veltra/order-form/useAmountFormatter'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import { AreBalancesReadySelector, freeSpotBalanceSelector } from '@veltra/portfolio/balances/selectors'
import { useHeldByOrders } from '@veltra/portfolio/balances/useHeldByOrders'
import { useFuturesAssetBalance } from '@veltra/portfolio/hooks/useFuturesAssetBalance'
import { getOtherWallet, type Wallet } from '../state/transfer'
import { useTransferMaxButtonPress } from './useTransferMaxButtonPress'

/** The least of the asset that can move at once; loaded where it is missing. */
const useMinimum = (assetName: string) => {
  const dispatch = useDispatch()
  const isSignedIn = useSelector(isFuturesSignedInSelector)
  const info = useParameterizedSelector(futuresAssetTransferInfoSelector, { assetName })
  const isMissing = !info
  useEffect(() => {
    if (isMissing) dispatch(getFuturesTransferInfo())
  }, [dispatch, isMissing, isSignedIn])
  return new NumberValue(info?.minimum_amount ?? 0)
}

/**
 * The share of the futures wallet that stays there, as what positions leave free moves with the market until it is sent. It is
 * never more than a small share of what is free.
 */
const ROOM_FOR_POSITIONS = 0.005
const MOST_OF_FREE = 0.1

/** All that can leave the futures wallet. */
const getFuturesMaximum = (quantity?: number | null, available?: number | null) => {
  if (!available || !quantity || available >= quantity) return available
  const free = new NumberValue(available)
  const [room, most] = [new NumberValue(quantity).multiply(ROOM_FOR_POSITIONS), free.multiply(MOST_OF_FREE)]
  return free.subtract(room.lt(most) ? room : most).toNumber()
}

/** How much of an asset moves, and which way. */
export const useTransferAmount = (assetName: string) => {
  const { t } = useTranslation()
  const { navigate } = useNavigation()
  const [direction, setDirection] = useState<Wallet>('futures')
  const [amount, setAmount] = useState('')
  const [isAll, setIsAll] = useState(false)
  const [error, setError] = useState<string>()
  const [lastAsset, setLastAsset] = useState(assetName)
  if (assetName !== lastAsset) {
    setLastAsset(assetName)
    setAmount('')
    setIsAll(false)
    setError(undefined)
  }

  const minimum = useMinimum(assetName)
  const isInfoLoading = useSelector(isFuturesTransferInfoLoadingSelector)
  const areBalancesLoading = useSelector(AreBalancesReadySelector)
  const asset = useParameterizedSelector(assetSelector, { assetName })
  const spotBalance = useParameterizedSelector(freeSpotBalanceSelector, { assetName })
  const futuresBalance = useFuturesAssetBalance(assetName, 'available')
  const inFutures = useFuturesAssetBalance(assetName)
  const futuresMaximum = getFuturesMaximum(inFutures, futuresBalance)
  const formatter = useParameterizedSelector(AssetFormatter, { assetId: assetName })
  const balanceFormatter = useBalanceFormatter(assetName)
  const commonName = getCommonAssetName(assetName)
  const heldInSpot = useHeldByOrders(assetName)

  const source = direction === 'futures' ? spotBalance : futuresBalance
  const getHint = () => {
    if (direction === 'futures') return heldInSpot
    const held = new NumberValue(inFutures ?? 0).subtract(futuresBalance ?? inFutures ?? 0)
    const amount = `${balanceFormatter.format(held.toNumber())} ${commonName}`
    return held.gt(0) ? t('Transfer.Amount.heldInFutures', { amount }) : undefined
  }
  const value = new NumberValue(amount && Number.isFinite(Number(amount)) ? amount : NaN)
  const isTooMuch = typeof source === 'number' && value.gt(source)
  // The review would round what is sent.
  const maxDecimals = asset?.funding_decimals ?? Infinity
  const isTooFine = (amount.split('.')[1]?.length ?? 0) > maxDecimals
  const errorOfValue = isTooMuch ? t('Transfer.Amount.error.balanceExceeded') : error
  const errorText = isTooFine ? t('inputNumberError.tooManyDecimals', { maxDecimals }) : errorOfValue

  const fillMaximum = useTransferMaxButtonPress(
    asset,
    spotBalance,
    futuresMaximum,
    direction,
    setAmount,
    setError,
  )
  const maximum = direction === 'futures' ? spotBalance : futuresMaximum
  const keepAll = useEffectEvent(() => {
    if (isAll) fillMaximum()
  })
  useEffect(() => keepAll(), [maximum])

  const review = () => {
    if (!value.isFinite()) return
    if (value.lt(minimum) || !value.gt(0)) {
      const least = `${formatter.format(minimum.toString())} ${commonName}`
      return setError(t('Transfer.Amount.error.minAmount', { minimum: least }))
    }
    const from = getOtherWallet(direction)
    trackEvent('Transfer Review submited', { assetId: assetName, amount, to: direction, from })
    navigate(Routes.TransferReview, { assetName, transferTo: direction, amount })
  }

  return {
    commonName,
    isLoading: isInfoLoading || areBalancesLoading,
    amount,
    setAmount: (typed: string) => {
      setError(undefined)
      setIsAll(false)
      setAmount(typed)
    },
    errorText,
    /** Why the source wallet has less available than it holds. */
    hint: getHint(),
    fillMaximum: () => {
      setIsAll(true)
      fillMaximum()
    },
    review,
    wallets: {
      direction,
      onDirectionChange: (to: Wallet) => {
        setIsAll(false)
        setDirection(to)
      },
      spotBalance: spotBalance ?? undefined,
      futuresBalance: futuresBalance ?? undefined,
      formatter: balanceFormatter,
      assetName: commonName,
    },
  }
}
