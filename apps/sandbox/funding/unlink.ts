import { Rejection } from '../Rejection'

/** Takes the account that is meant out of those that are linked. */
export function unlink<Item>(linked: Item[], isMeant: (item: Item) => boolean): void {
  const index = linked.findIndex(isMeant)
  if (index < 0) throw new Rejection('Funding:Invalid transaction')
  linked.splice(index, 1)
}
