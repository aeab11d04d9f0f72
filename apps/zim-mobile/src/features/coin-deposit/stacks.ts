import type { Feature } from '@veltra/navigation/Feature'
import { lazyScreen } from '@veltra/navigation/lazyScreen'
import { Routes } from '@veltra/navigation/Routes'

const CryptoDepositInstructions = lazyScreen(() =>
  import('./CryptoDepositInstructions').then(m => m.CryptoDepositInstructions),
)
const CryptoAddress = lazyScreen(() => import('./address/CryptoAddress').then(m => m.CryptoAddress))
const SelectDepositBitcoinProtocol = lazyScreen(() =>
  import('./lightning/SelectDepositBitcoinProtocol').then(m => m.SelectDepositBitcoinProtocol),
)
const BitcoinLightningInputAmount = lazyScreen(() =>
  import('./lightning/BitcoinLightningInputAmount').then(m => m.BitcoinLightningInputAmount),
)
const BitcoinLightningRequest = lazyScreen(() =>
  import('./lightning/BitcoinLightningRequest').then(m => m.BitcoinLightningRequest),
)
const CryptoDepositInitiated = lazyScreen(() =>
  import('./initiated/CryptoDepositInitiated').then(m => m.CryptoDepositInitiated),
)
const WireDepositInitiated = lazyScreen(() =>
  import('./initiated/WireDepositInitiated').then(m => m.WireDepositInitiated),
)

/** The screens of this feature, by the stack of the app that holds them. */
export const screens: Feature['screens'] = {
  funding: [
    [Routes.SelectDepositBitcoinProtocol, SelectDepositBitcoinProtocol],
    [Routes.CryptoDepositInstructions, CryptoDepositInstructions],
    [Routes.CryptoAddress, CryptoAddress],
    [Routes.BitcoinLightningInputAmount, BitcoinLightningInputAmount],
    [Routes.BitcoinLightningRequest, BitcoinLightningRequest],
    [Routes.CryptoDepositInitiated, CryptoDepositInitiated],
    [Routes.WireDepositInitiated, WireDepositInitiated],
  ],
}
