import { getApiErrors } from '@veltra/api/errorCodes'

/** Why a transfer was refused. The exchange says it in a record, the futures venue as the bare text. */
export const readReason = (error: unknown) => {
  const [item] = getApiErrors(error) ?? []
  return item?.msg ?? item?.type ?? (error instanceof Error ? error.message : String(error))
}
