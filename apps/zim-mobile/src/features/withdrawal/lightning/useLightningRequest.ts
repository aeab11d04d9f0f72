import { format } from 'date-fns'
import { useEffect, useRef, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { useDispatch } from 'react-redux'
import { API_FUNDING_LIMIT_AMOUNT_TOO_SMALL, translateApiErrorCode } from '@veltra/api/errorCodes'
import type { WithdrawalAddress } from '@veltra/api/operations/fundingRecords'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { isAddressLengthValid, isAddressValid } from '@veltra/funding/addressRules'
import { useNewWithdrawalAddressAction } from '@veltra/funding/addresses/useNewWithdrawalAddressAction'
import { usePollWithdrawalAddressesForAsset } from '@veltra/funding/addresses/usePollWithdrawalAddressesForAsset'
import { BITCOIN_LIGHTNING_NETWORK } from '@veltra/funding/methodNames'
import {
  clearNewWithdrawalAddressInfo,
  setNewWithdrawalAddressInfo,
  setNewWithdrawalAddressName,
  setWithdrawalError,
  setWithdrawalMethod,
} from '@veltra/funding/withdrawals/actions'
import { withdrawalMethodByNameSelector } from '@veltra/funding/withdrawals/selectors'
import { Routes } from '@veltra/navigation/Routes'
import { useAmountFormatter } from '@veltra/order-form/useAmountFormatter'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import { useWithdrawalHindrance } from '@veltra/portfolio/balances/useWithdrawalHindrance'
import { useWithdrawalBounds } from '../useWithdrawalBounds'
import { useDecodedRequest } from './useDecodedRequest'
import {
  isExpired,
  isRefusalOfInvoice,
  withdrawalRequestValidationMessage,
} from './withdrawalRequestValidationMessage'

const assetId = 'XBT'
const method = BITCOIN_LIGHTNING_NETWORK

const sanitize = (text: string) =>
  text
    .trim()
    .toLowerCase()
    .replace(/^lightning:/, '')

/** Invoices are saved as addresses, each under a name of its own. */
const createName = () =>
  `Veltra Zim Mobile Lightning Request ${format(new Date(), "MMM dd yyyy HH'h'mm'm'ss's'")}`

/** An invoice on its way to the review. */
interface Sent {
  request: string
  amount: string
}

/** The invoice in the field, which a scan fills from outside. */
const useRequestText = () => {
  const dispatch = useDispatch()
  const params = useParams<Routes.NewBitcoinLightningRequest>()
  const [text, setText] = useState(sanitize(params.addressText ?? ''))
  const latest = useRef(text)
  const change = (next: string) => {
    // It was about the invoice that was there.
    dispatch(setWithdrawalError())
    latest.current = sanitize(next)
    setText(latest.current)
  }
  const lastScan = useRef<string>(undefined)
  const takeScan = useEffectEvent((scanned: string) => {
    if (scanned !== lastScan.current) trackEvent('QR Code Captured', { assetId, method })
    lastScan.current = scanned
    change(scanned)
  })
  // Each scan brings new parameters, even if it reads the same invoice after a change of the field.
  useEffect(() => {
    if (params.addressText) takeScan(params.addressText)
  }, [params])
  return { text, change, latest }
}

/** Checks an invoice and leads to its review, saved as an address if it isn't yet. */
export const useLightningRequest = () => {
  const { t } = useTranslation()
  const dispatch = useDispatch()
  const { navigate, resetTo } = useNavigation()
  const { text, change, latest } = useRequestText()
  const { addresses } = usePollWithdrawalAddressesForAsset(assetId, true, 'all')
  const record = useParameterizedSelector(withdrawalMethodByNameSelector, { assetName: assetId, method })
  const { bounds, hasFailed: haveRulesFailed, load } = useWithdrawalBounds(assetId, record)
  const hindrance = useWithdrawalHindrance(assetId, bounds?.needed)
  const formatter = useAmountFormatter(assetId)
  const rule = record?.validate?.address
  const isReadable = rule !== undefined && isAddressLengthValid(text, rule) && isAddressValid(text, rule)
  const { decoded, amount, isTyping, isDecoding, refusal, hasReason, hasFailed, decodeAgain } =
    useDecodedRequest(text, isReadable)

  const sent = useRef<Sent>(undefined)
  /** Nothing once the user has changed the invoice: what was saved isn't what they see. */
  const takeSent = () => (sent.current?.request === latest.current ? sent.current : undefined)
  /** The exchange saves no invoice twice, and lists it only some time later. */
  const lastSaved = useRef<WithdrawalAddress>(undefined)
  const review = (address: WithdrawalAddress, sum: string) =>
    navigate(Routes.WithdrawalConfirmation, { address, assetId, amount: sum })
  const { createNewAddress, isSubmitting, error, errors } = useNewWithdrawalAddressAction(
    false,
    id => {
      const saved = takeSent()
      if (!saved) return
      lastSaved.current = { id, asset: assetId, method, info: { address: saved.request } }
      review(lastSaved.current, saved.amount)
    },
    undefined,
    addressId => {
      const saved = takeSent()
      if (saved) resetTo(Routes.BitcoinLightningVerifyAddress, { addressId, amount: saved.amount })
    },
  )

  const faultOfInvoice = errors?.length ? error : undefined
  const isTooSmall = amount?.gt(0) && bounds?.minimum.gt(amount)
  const faultOfAmount = isTooSmall ? API_FUNDING_LIMIT_AMOUNT_TOO_SMALL : undefined
  const fault = withdrawalRequestValidationMessage(
    t,
    text,
    record?.validate,
    hasReason ? refusal : (faultOfAmount ?? faultOfInvoice),
    decoded,
    {
      min: formatter.format(bounds?.minimum ?? 0),
      max: formatter.format(bounds?.maximum ?? 0),
      amount: formatter.format(amount ?? 0),
    },
    bounds?.maximum,
    amount,
  )
  const explain = () => {
    if (!fault) return undefined
    // Then no other invoice helps.
    if (hindrance.error) return hindrance.error
    return hindrance.hint && amount && bounds?.maximum.lt(amount) ? `${fault} ${hindrance.hint}` : fault
  }
  const message = explain()
  // Nobody is told of a fault while they type, but who has pasted something else has to learn it.
  const errorText = isTyping || isDecoding ? undefined : message
  const getDecodingError = () => {
    if (!hasFailed) return undefined
    return refusal ? translateApiErrorCode(refusal) : t('Funding.bitcoinLightning.notRead')
  }
  const sum = amount && String(amount)
  const isReady = !errorText && !error && isReadable && !isDecoding && (sum !== undefined || hasFailed)
  const track = useEffectEvent(() => {
    if (errorText) trackEvent('Withdrawal Request Validation Error', { error: errorText, method })
    else if (isReady) trackEvent('Withdrawal Request Validation Success', { amount: Number(sum), method })
  })
  useEffect(() => track(), [errorText, isReady, sum])

  const next = () => {
    // Its time may have run out since it was read; then the field says so.
    if (!sum || (decoded && isExpired(decoded))) return decodeAgain()
    if (!record || message || isSubmitting) return
    dispatch(setWithdrawalMethod(assetId, record))
    const known = [...addresses, lastSaved.current].find(it => it?.info.address === text)
    if (known?.needs_verification) {
      return resetTo(Routes.BitcoinLightningVerifyAddress, {
        addressId: known.id,
        address: known,
        amount: sum,
      })
    }
    if (known) return review(known, sum)
    sent.current = { request: text, amount: sum }
    dispatch(clearNewWithdrawalAddressInfo())
    dispatch(setNewWithdrawalAddressInfo({ address: text }))
    dispatch(setNewWithdrawalAddressName(createName()))
    createNewAddress()
  }

  return {
    text,
    errorText: errorText ?? getDecodingError(),
    submissionError: error && !(faultOfInvoice && isRefusalOfInvoice(error)) ? error : undefined,
    amount: sum,
    expiry: decoded?.expiry,
    /** Given where no invoice can be checked, because its method couldn't be loaded. */
    loadAgain: !record && haveRulesFailed ? load : undefined,
    isBusy: isSubmitting || isDecoding,
    isNextDisabled: !isReady,
    next,
    change,
    openCamera: () => {
      trackEvent('Open QR Code Reader', { assetId, method })
      navigate(Routes.AddressScanner, { assetId, method })
    },
  }
}
