/** Only browsers open the app more than once. */
export const hasOtherTabs: boolean = false

export const onOtherTabs = (_listener: (storageKey?: string | null) => void) => () => undefined as void
