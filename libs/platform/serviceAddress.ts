let address: string | undefined

/** Where the local stand-ins fetch flags and texts. Without one they make no request at all. */
export const setServiceAddress = (origin: string | undefined) => {
  address = origin?.replace(/\/+$/, '')
}

export const getServiceAddress = () => address
