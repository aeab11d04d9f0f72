import { FundingMode } from '../fundingMode'

/** What a screen of funding is about, which gives it its title. */
export const FundingNavBarVariant = {
  CurrencySearch: 'CurrencySearch',
  AddressDescription: 'AddressDescription',
  SelectNetwork: 'SelectNetwork',
  AddressMemoTagInput: 'AddressMemoTagInput',
  AddressInfoInput: 'AddressInfoInput',
  WithdrawalConfirmation: 'WithdrawalConfirmation',
  DepositInstructions: 'DepositInstructions',
  WithdrawalAmount: 'WithdrawalAmount',
  WithdrawalAddressSelect: 'WithdrawalAddressSelect',
  ManageAddresses: 'ManageAddresses',
  SelectCryptoFundingMethod: 'SelectCryptoFundingMethod',
  LightningInputAmount: 'LightningInputAmount',
  CryptoAddress: 'CryptoAddress',
  WithdrawalGeneric: 'WithdrawalGeneric',
} as const
export type FundingNavBarVariant = (typeof FundingNavBarVariant)[keyof typeof FundingNavBarVariant]

export interface TitleDetails {
  mode?: FundingMode
  /** An address, or a part of it, is changed rather than added. */
  isEditing?: boolean
  /** The second part of the address is a tag, not a memo. */
  isTag?: boolean
  /** The entries are bank accounts. */
  isFiat?: boolean
  network?: string
}

/** Keys of texts, which take `asset` and `network`. */
interface TitleKeys {
  title?: string
  subtitle?: string
}

const WITHDRAW = 'COMMON.TITLES.WITHDRAW_ASSET'
const DEPOSIT = 'COMMON.TITLES.DEPOSIT_ASSET'

const byMode = ({ mode }: TitleDetails) => ({ title: mode === FundingMode.Deposit ? DEPOSIT : WITHDRAW })
const withNetwork = ({ network }: TitleDetails) => ({
  title: DEPOSIT,
  subtitle: network && 'COMMON.TITLES.NETWORK',
})

const TITLES: Record<FundingNavBarVariant, (details: TitleDetails) => TitleKeys> = {
  CurrencySearch: ({ mode }) => ({
    title: mode === FundingMode.Deposit ? 'COMMON.TITLES.DEPOSIT' : 'COMMON.TITLES.WITHDRAW',
  }),
  AddressDescription: ({ isEditing }) => ({
    title: WITHDRAW,
    subtitle: `COMMON.TITLES.${isEditing ? 'EDIT' : 'NEW'}_ADDRESS_DESCRIPTION`,
  }),
  SelectNetwork: byMode,
  AddressMemoTagInput: ({ isEditing, isTag }) => ({
    title: WITHDRAW,
    subtitle: `COMMON.TITLES.${isEditing ? 'EDIT' : 'NEW'}_${isTag ? 'TAG' : 'MEMO'}`,
  }),
  AddressInfoInput: ({ isEditing }) => ({
    title: WITHDRAW,
    subtitle: isEditing ? 'COMMON.TITLES.EDIT_ADDRESS' : 'COMMON.TITLES.NEW_ADDRESS',
  }),
  WithdrawalConfirmation: () => ({ title: 'COMMON.TITLES.WITHDRAWAL_CONFIRMATION' }),
  DepositInstructions: () => ({ title: DEPOSIT }),
  WithdrawalAmount: () => ({ title: WITHDRAW }),
  WithdrawalAddressSelect: () => ({ title: WITHDRAW }),
  ManageAddresses: ({ isFiat }) => ({
    title: isFiat ? 'COMMON.TITLES.MANAGE_YOUR_ACCOUNTS' : 'COMMON.TITLES.MANAGE_YOUR_ADDRESSES',
  }),
  SelectCryptoFundingMethod: byMode,
  LightningInputAmount: withNetwork,
  CryptoAddress: withNetwork,
  WithdrawalGeneric: () => ({ title: WITHDRAW }),
}

export const getFundingTitles = (variant: FundingNavBarVariant, details: TitleDetails) =>
  TITLES[variant](details)
