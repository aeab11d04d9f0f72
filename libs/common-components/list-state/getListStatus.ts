/** A list that loads. A query of the cache is one as it is; `useLoadedRows` makes one of rows in the store. */
export interface LoadedRows<Row> {
  /** Absent until an answer has arrived. */
  data?: readonly Row[]
  isError: boolean
  refetch: () => unknown
}

/** Rows that never came are no empty list, and a reload that fails leaves the rows that are there. */
export const getListStatus = ({ data, isError }: Pick<LoadedRows<unknown>, 'data' | 'isError'>) => {
  if (data?.length) return 'content'
  if (isError) return 'failed'
  return data ? 'empty' : 'loading'
}
