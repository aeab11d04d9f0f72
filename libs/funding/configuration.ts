declare module '@veltra/framework/moduleManager' {
  interface ModuleConfigurations {
    funding: {
      /** Methods that the app doesn't offer for deposits, unless the remote flag service says otherwise. */
      defaultDepositAddressesBlacklist?: readonly string[]
    }
    withdrawal: {
      /** The same for withdrawals. */
      defaultWithdrawalMethodBlacklist?: readonly string[]
      requestSignInTfaOnWithdrawAlias?: string
    }
    /** Where the bank-linking service returns to. */
    plaidUS: {
      androidPackageName: string
      /** A path on the exchange's site, for iOS. */
      plaidRedirectUrl: string
    }
  }
}

export {}
