export enum FundingMode {
  Deposit = 'deposit',
  Withdraw = 'withdraw',
}
