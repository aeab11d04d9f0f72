/** What a confirmation is about. */
export enum TradingActionContext {
  CREATE = 'NEW_ORDER',
  EDIT = 'EDIT_ORDER',
}
